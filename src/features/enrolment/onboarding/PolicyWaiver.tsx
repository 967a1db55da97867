import document from 'lucide/dist/esm/icons/file-text.mjs'
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { urlByName, useManifestQuery } from '@/core/api/tenant'
import { translate } from '@/core/texts/translate'
import { CommonValidators } from '@/core/utils/CommonValidators'
import { StringUtils } from '@/core/utils/StringUtils'
import { LuButton } from '@/ui/basics/LuButton'
import { LuDangerButton } from '@/ui/basics/LuDangerButton'
import { LuIcon } from '@/ui/basics/LuIcon'
import { OutLink } from '@/ui/basics/OutLink'
import { UIText } from '@/ui/basics/UIText'
import { LuCheckbox } from '@/ui/choices/LuCheckbox'
import { SendButton } from '@/ui/entries/SendButton'
import { LuField } from '@/ui/fields/LuField'
import { EditorForm } from '@/ui/forms/EditorForm'
import { themed } from '@/ui/theme/theme'
import { stepButton } from '../parts/stepButton'

const consents = { photo_terms: false, health_waiver: false, data_policy: false }

const useStyles = themed(theme => ({
  consent: { flexDirection: 'row', gap: theme.space(3) },
  badge: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: theme.radius.full,
    backgroundColor: theme.color('primary.50'),
  },
  words: { flex: 1, gap: theme.space(2) },
  title: { lineHeight: 32 },
}))

type PolicyWaiverProps = { onBack: () => void; onCancel: () => void; onSubmit: () => void }

/** Three consents, of which none may be missing. They are asked for anew on each visit, and kept nowhere. */
export function PolicyWaiver({ onBack, onCancel, onSubmit }: PolicyWaiverProps) {
  const { data: manifest } = useManifestQuery()
  const values = { manifestName: StringUtils.capitalizeFirstLetter(manifest?.name ?? '') }
  return (
    <EditorForm
      initialValues={consents}
      onSave={() => {
        onSubmit()
        return undefined
      }}
      buttons={
        <>
          <LuButton variant="outline" testID="backBtn" onPress={onBack} style={stepButton}>
            BTN_GO_BACK
          </LuButton>
          <LuDangerButton testID="cancelBtn" onPress={onCancel} style={stepButton}>
            BTN_CANCEL
          </LuDangerButton>
          <SendButton testID="continueBtn" style={stepButton}>
            Continue
          </SendButton>
        </>
      }
    >
      <Consent name="photo_terms" value="photo_terms_accepted" title="LABEL_PHOTO_RELEASE">
        {translate('HINT_PHOTO_RELEASE', values)}
      </Consent>
      <Consent name="health_waiver" value="health_waiver_accepted" title="LABEL_HEALTH_WAVIER">
        {translate('HINT_HEALTH_WAVIER', values)}
      </Consent>
      <Consent name="data_policy" value="data_policy_accepted" title="General Terms and Conditions">
        Refer to our{' '}
        <OutLink href={urlByName(manifest?.links, 'terms_and_conditions')}>general terms and conditions</OutLink>
      </Consent>
    </EditorForm>
  )
}

type ConsentProps = { name: keyof typeof consents; value: string; title: string; children: ReactNode }

function Consent({ name, value, title, children }: ConsentProps) {
  const styles = useStyles()
  return (
    <View style={styles.consent}>
      <View style={styles.badge}>
        <LuIcon name={document} color="primary.700" />
      </View>
      <View style={styles.words}>
        <UIText text={title} heading={2} size={16} weight="semiBold" style={styles.title} />
        <UIText color="black60">{children}</UIText>
        <LuField<boolean> name={name} validate={CommonValidators.required}>
          {({ value: isChecked, onChange }) => (
            <LuCheckbox
              testID="termsBtn"
              aria-label={`${translate(title)}: ${translate('LABEL_READ_AGREE')}`}
              value={value}
              isChecked={isChecked}
              onChange={onChange}
            >
              LABEL_READ_AGREE
            </LuCheckbox>
          )}
        </LuField>
      </View>
    </View>
  )
}
