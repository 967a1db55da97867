export default function DrawingsSection() {
  return null
}
