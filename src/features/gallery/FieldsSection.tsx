export default function FieldsSection() {
  return null
}
