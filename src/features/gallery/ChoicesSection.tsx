export default function ChoicesSection() {
  return null
}
