import { useState } from 'react'
import { View } from 'react-native'
import { lazyModule } from '@/ui/basics/lazyPart'
import { themed } from '@/ui/theme/theme'
import { TextLine, type TextLineProps } from './TextLine'

/** A field of the type "tel" adds the choice of a calling code; its value is the whole number, as in "+41791234567". */
export type LuInputProps = TextLineProps

/** The labelled text field of every form. */
export const LuInput = (field: LuInputProps) =>
  field.type === 'tel' ? <PhoneInput {...field} /> : <TextLine {...field} />

const useStyles = themed(theme => ({
  phone: { flexDirection: 'row', gap: theme.space(2) },
  code: { width: 64, borderRadius: theme.radius.sm, borderWidth: 1, borderColor: theme.color('black60') },
}))

// The numbering plans of all countries weigh as much as several screens.
const usePhoneParts = lazyModule(async () => {
  const [{ DialCodeInput }, rules] = await Promise.all([import('./DialCodeInput'), import('@/core/utils/phoneField')])
  return { DialCodeInput, ...rules }
})

/** A phone number, with its calling code apart. Until the choice of codes is there, whole numbers can be typed. */
function PhoneInput({ value = '', onChange, ...field }: LuInputProps) {
  const styles = useStyles()
  const { loaded: parts } = usePhoneParts()
  const [picked, setPicked] = useState('')
  const { code, national } = parts?.readPhone(value, picked) ?? { code: '', national: value }
  return (
    <View style={styles.phone}>
      {parts ? (
        <parts.DialCodeInput
          value={code}
          disabled={field.disabled}
          onChange={newCode => {
            setPicked(newCode)
            onChange?.(parts.pickPhoneCode(value, picked, newCode))
          }}
        />
      ) : (
        <View style={styles.code} />
      )}
      <View style={{ flex: 1 }}>
        <TextLine
          {...field}
          value={national}
          onChange={typed => onChange?.(parts ? parts.typePhone(value, picked, typed) : typed)}
        />
      </View>
    </View>
  )
}
