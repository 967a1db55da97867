import { type ReactNode, useState } from 'react'
import { View } from 'react-native'
import { LuAccordion } from '@/ui/layout/LuAccordion'
import { AcronymLogo } from '@/ui/people/AcronymLogo'

type SectionsProps = {
  /** The titles are keys, or finished texts. */
  items: { title: string; picture?: ReactNode; content: ReactNode }[]
  /** The place of the one that is open. */
  open: number
  onOpen: (place: number) => void
}

/** Ways to choose somebody, of which one is open at a time. */
export const Sections = ({ items, open, onOpen }: SectionsProps) => (
  <View style={{ gap: 12 }}>
    {items.map(({ title, picture, content }, i) => (
      <LuAccordion
        // biome-ignore lint/suspicious/noArrayIndexKey: the titles count who is chosen
        key={i}
        title={title}
        picture={picture}
        isOpen={i === open}
        onToggle={() => onOpen(i)}
        fontSize={14}
        borderColor="black12"
        borderRadius={4}
      >
        <View style={{ gap: 12, paddingVertical: 4 }}>{content}</View>
      </LuAccordion>
    ))}
  </View>
)

/** The school's own people, as far as they can have children here. */
export function EmployeeSections({ admins, teachers }: { admins: ReactNode; teachers: ReactNode }) {
  const [open, setOpen] = useState(0)
  return (
    <Sections
      open={open}
      onOpen={setOpen}
      items={[
        { title: 'Admins', picture: <AcronymLogo text="A" size={24} />, content: admins },
        { title: 'Teachers', picture: <AcronymLogo text="T" size={24} />, content: teachers },
      ]}
    />
  )
}
