export default function FilesSection() {
  return null
}
