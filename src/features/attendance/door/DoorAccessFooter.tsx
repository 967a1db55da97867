import phone from 'lucide/dist/esm/icons/phone.mjs'
import { View } from 'react-native'
import { tenantConfig } from '@/core/config/tenantConfig'
import { translateRuns } from '@/core/texts/translate'
import { openDialer } from '@/core/utils/phoneApps'
import { LuIcon } from '@/ui/basics/LuIcon'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { UIText } from '@/ui/basics/UIText'
import { themed } from '@/ui/theme/theme'

const useStyles = themed(theme => ({
  footer: {
    gap: theme.space(3),
    padding: theme.space(4),
    borderTopWidth: 1,
    borderColor: theme.color('primary24'),
    backgroundColor: theme.color('white'),
  },
  words: { alignSelf: 'center', width: '100%', maxWidth: 560, gap: theme.space(3) },
  call: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: theme.space(2) },
  badge: {
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: theme.radius.full,
    backgroundColor: theme.color('primary24'),
  },
}))

/** Whom to ask when the door doesn't let itself be opened. */
export function DoorAccessFooter() {
  const styles = useStyles()
  const { contactPhone } = tenantConfig
  return (
    <View style={styles.footer}>
      <View style={styles.words}>
        <UIText size={12} color="black60">
          {translateRuns('HINT_CONTACT_US').map(({ tag, words }) =>
            tag === 1 ? (
              <UIText key={words} weight="bold" color="primary.700">
                {words}
              </UIText>
            ) : (
              words
            ),
          )}
        </UIText>
        {contactPhone !== '' && (
          <LuTouchableOpacity
            aria-label={`Call the office: ${contactPhone}`}
            onPress={() => openDialer(contactPhone)}
            style={styles.call}
          >
            <View style={styles.badge}>
              <LuIcon name={phone} size={18} color="primary.500" />
            </View>
            <UIText weight="semiBold">{contactPhone}</UIText>
          </LuTouchableOpacity>
        )}
      </View>
    </View>
  )
}
