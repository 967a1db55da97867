import type { ReactNode } from 'react'
import { type ImageSourcePropType, View } from 'react-native'
import { LuButton } from '@/ui/basics/LuButton'
import { UIImage } from '@/ui/basics/UIImage'
import { UIText } from '@/ui/basics/UIText'
import { type ColorToken, themed } from '@/ui/theme/theme'
import { type BoxProps, QuestionBox } from './QuestionBox'

type InfoActionModalProps = BoxProps & {
  title: string
  titleColor?: ColorToken
  description?: ReactNode
  imageUrl?: string | ImageSourcePropType
  btnText: { primary: string; secondary?: string }
  disableSubmit?: boolean
  onConfirmed: () => unknown
}

const useStyles = themed(theme => ({
  box: { padding: theme.space(4) },
  body: { alignItems: 'center', gap: theme.space(3) },
  buttons: { width: '100%', gap: theme.space(4), marginTop: theme.space(3) },
}))

/** Tells one thing with a picture and offers what to do about it. */
export function InfoActionModal({
  title,
  titleColor,
  description,
  imageUrl,
  btnText,
  disableSubmit,
  onConfirmed,
  ...box
}: InfoActionModalProps) {
  const styles = useStyles()
  return (
    <QuestionBox {...box} label={title} style={styles.box}>
      <View style={styles.body}>
        <UIImage source={imageUrl} width={68} height={68} />
        <UIText text={title} heading={2} size={16} weight="bold" color={titleColor} align="center" />
        {typeof description === 'string' ? <UIText text={description} align="center" /> : description}
        <View style={styles.buttons}>
          <LuButton variant="outline" testID="confirmBtn" isDisabled={disableSubmit} onPress={onConfirmed}>
            {btnText.primary}
          </LuButton>
          <LuButton variant="outline" colorScheme="error" testID="cancelBtn" onPress={box.onClose}>
            {btnText.secondary ?? 'BTN_CANCEL'}
          </LuButton>
        </View>
      </View>
    </QuestionBox>
  )
}
