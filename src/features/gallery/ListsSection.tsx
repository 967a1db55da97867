export default function ListsSection() {
  return null
}
