export default function PanelsSection() {
  return null
}
