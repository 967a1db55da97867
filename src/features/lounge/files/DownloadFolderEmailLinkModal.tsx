import { useLocalSearchParams } from 'expo-router'
import check from 'lucide/dist/esm/icons/check.mjs'
import { View } from 'react-native'
import { type LoungeFolder, useFolderDownloadMutation } from '@/core/api/lounge'
import { CommonValidators } from '@/core/utils/CommonValidators'
import { DigitalUnitUtils } from '@/core/utils/DigitalUnitUtils'
import type { ViewerParams } from '@/features/lounge/parts/viewerAddress'
import { FolderSvg } from '@/illustrations/FolderSvg'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { LuIcon } from '@/ui/basics/LuIcon'
import { UIText } from '@/ui/basics/UIText'
import { LuField } from '@/ui/fields/LuField'
import { LuInput } from '@/ui/fields/LuInput'
import { LuModal } from '@/ui/overlays/LuModal'
import { showResultToast } from '@/ui/overlays/toasts'
import { themed } from '@/ui/theme/theme'

const { compose, required, email: isEmail } = CommonValidators

const useStyles = themed(theme => ({
  body: { gap: theme.space(4) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: theme.space(4),
    padding: theme.space(3),
    borderWidth: 1,
    borderRadius: theme.radius.sm,
    borderColor: theme.color('primary.200'),
  },
  known: { borderColor: theme.color('black12'), backgroundColor: theme.color('gray.100') },
  text: { flexShrink: 1 },
}))

/** A folder is too large to be saved at once: the school packs it and mails a link. */
export function DownloadFolderEmailLinkModal({ folder, onClose }: { folder: LoungeFolder; onClose: () => void }) {
  const styles = useStyles()
  const { currentUser } = useUserAuthority()
  const { providerId } = useLocalSearchParams<ViewerParams>()
  const [mailFolder] = useFolderDownloadMutation()
  const registered = currentUser?.email

  async function send({ email }: { email: string }) {
    const outcome = await mailFolder({ folderId: folder.ref_id, email, provider_id: providerId })
    if (outcome.data) showResultToast('success', outcome.data.message)
    return outcome
  }
  return (
    <LuModal<{ email: string }>
      isOpen
      onClose={onClose}
      headingText="QUEST_DOWNLOAD_FOLDER_EMAIL_LINK"
      showCloseButton
      secondaryBtnText="BTN_CANCEL"
      primaryBtnText="BTN_SEND_VIA_EMAIL"
      initialValues={{ email: registered ?? '' }}
      keptAs={`mail of ${folder.ref_id}`}
      onSubmit={send}
    >
      <View style={styles.body}>
        <UIText text="HINT_DOWNLOAD_FOLDER_EMAIL_LINK" />
        <UIText text={registered ? 'HINT_SEND_TO_REGISTERED_EMAIL' : 'HINT_SEND_TO_PREFERRED_EMAIL'} />
        <View style={styles.row}>
          <View style={styles.text}>
            <UIText weight="semiBold" numberOfLines={1}>
              {folder.name}
            </UIText>
            <UIText size={12} color="black60">
              {DigitalUnitUtils.humanizeUnit(folder.size ?? 0)}
            </UIText>
          </View>
          <FolderSvg width={40} />
        </View>
        <LuField name="email" validate={compose(required, isEmail)}>
          {input =>
            registered ? (
              <View style={[styles.row, styles.known]}>
                <UIText color="black60" numberOfLines={1} style={styles.text}>
                  {registered}
                </UIText>
                <LuIcon name={check} size={20} color="success.700" />
              </View>
            ) : (
              <LuInput {...input} type="emailAddress" label="LABEL_EMAIL_ADDRESS" testID="emailAddress" />
            )
          }
        </LuField>
      </View>
    </LuModal>
  )
}
