import { Platform } from 'react-native'
import { UIText, type UITextProps } from './UIText'

type EmailTextProps = Omit<UITextProps, 'text' | 'children'> & { email?: string }

// Phones break a long word where it is full, browsers before a part like this.
const isWhole = Platform.OS === 'web' && { display: 'inline-block' as never, maxWidth: '100%' as const }

/** An e-mail address that a narrow place breaks before its "@". */
export function EmailText({ email = '', ...text }: EmailTextProps) {
  const at = email.indexOf('@')
  if (at < 1) return <UIText {...text}>{email}</UIText>
  return (
    <UIText {...text}>
      {email.slice(0, at)}
      <UIText {...text} style={isWhole}>
        {email.slice(at)}
      </UIText>
    </UIText>
  )
}
