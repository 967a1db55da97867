import download from 'lucide/dist/esm/icons/arrow-down-to-line.mjs'
import qrCode from 'lucide/dist/esm/icons/qr-code.mjs'
import refresh from 'lucide/dist/esm/icons/refresh-cw.mjs'
import { View } from 'react-native'
import qrScene from '@/assets/images/qr-scene.svg'
import { isClosed } from '@/core/api/isRefused'
import { readOnReturn } from '@/core/api/lists'
import { useGenerateQrCodeMutation, useQrCodeQuery } from '@/core/api/qr'
import { useManifestQuery } from '@/core/api/tenant'
import { restBaseUrl } from '@/core/config/addresses'
import { translate } from '@/core/texts/translate'
import { PageSheet, StaffPage } from '@/shell/pages/StaffPage'
import { NotAuthorized } from '@/shell/session/NotAuthorized'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { LuButton } from '@/ui/basics/LuButton'
import { LuIcon } from '@/ui/basics/LuIcon'
import { UIImage } from '@/ui/basics/UIImage'
import { UIText } from '@/ui/basics/UIText'
import { saveFrom } from '@/ui/files/saveFrom'
import { useConfirmation } from '@/ui/overlays/useConfirmation'
import { useLgMediaQuery } from '@/ui/theme/responsive'
import { themed } from '@/ui/theme/theme'
import { DoorCode } from './DoorCode'

const useStyles = themed(theme => ({
  columns: { flexGrow: 1, paddingVertical: theme.space(8) },
  column: { paddingHorizontal: theme.space(8), paddingVertical: theme.space(6), gap: theme.space(6) },
  rule: { backgroundColor: theme.color('black12') },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: theme.space(4) },
  note: { flexDirection: 'row', alignItems: 'flex-start', gap: theme.space(4), maxWidth: 560 },
}))

/** Where the staff look after the code at the school's door. */
export default function QrDisplayScreen() {
  const styles = useStyles()
  const isLarge = useLgMediaQuery()
  const mayRenew = useUserAuthority().currentUserHasPermission(['qr.create'])
  const { data: manifest } = useManifestQuery()
  const { data: code, isError, error, refetch } = useQrCodeQuery(undefined, readOnReturn)
  const [renew, { isLoading }] = useGenerateQrCodeMutation()
  const { ask, confirmation } = useConfirmation()

  if (isClosed(error)) return <NotAuthorized />
  return (
    <StaffPage title="LABEL_GENERATE_QR" description="HINT_GENERATE_QR">
      <PageSheet style={[styles.columns, isLarge && { flexDirection: 'row' }]}>
        <View style={[styles.column, { alignItems: 'center' }, isLarge && { width: '47%' }]}>
          <UIText heading={2} size={24} weight="semiBold">
            QR Code Generator
          </UIText>
          <UIText
            text={mayRenew ? 'HINT_QR_GENERATE' : 'HINT_QR_INFO'}
            color="black60"
            align="center"
            style={{ maxWidth: 480 }}
          />
          <DoorCode code={code} isError={isError} retry={refetch} />
          <View style={styles.buttons}>
            {mayRenew && (
              <LuButton
                testID="regenerateBtn"
                colorScheme="success"
                isLoading={isLoading}
                onPress={() =>
                  ask({
                    icon: refresh,
                    description: 'Are you sure you want to regenerate the QR code?',
                    consequence: 'Codes that hang at the door or were saved stop working.',
                    write: () => renew(),
                  })
                }
              >
                BTN_REGENERATE
              </LuButton>
            )}
            <LuButton
              testID="downloadBtn"
              endIconName={download}
              isDisabled={!code}
              onPress={() =>
                code && saveFrom(`${restBaseUrl}/qr/download?code=${encodeURIComponent(code)}`, 'door-code.png')
              }
            >
              BTN_DOWNLOAD
            </LuButton>
          </View>
        </View>
        <View style={[styles.rule, isLarge ? { width: 1 } : { height: 1 }]} />
        <View style={[styles.column, isLarge && { flex: 1 }]}>
          <UIText text="HINT_NOTE" heading={2} size={16} weight="bold" />
          <Note>{translate('HINT_PARENT_CAN_SCAN', { manifestAppName: manifest?.app_name ?? '' })}</Note>
          <Note>{translate('HINT_REGENERATE_QR')}</Note>
          <UIImage source={qrScene} width={280} height={150} />
        </View>
      </PageSheet>
      {confirmation}
    </StaffPage>
  )
}

function Note({ children }: { children: string }) {
  const styles = useStyles()
  return (
    <View style={styles.note}>
      <LuIcon name={qrCode} size={24} color="primary.200" />
      <UIText style={{ flex: 1 }}>{children}</UIText>
    </View>
  )
}
