export default function NotesSection() {
  return null
}
