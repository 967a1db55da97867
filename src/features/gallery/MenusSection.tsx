export default function MenusSection() {
  return null
}
