export default function DialogsSection() {
  return null
}
