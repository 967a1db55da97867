export default function DatesSection() {
  return null
}
