export default function TabsSection() {
  return null
}
