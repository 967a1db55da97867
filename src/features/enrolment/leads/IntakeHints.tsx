import { useManifestQuery } from '@/core/api/tenant'
import { translate } from '@/core/texts/translate'
import { StringUtils } from '@/core/utils/StringUtils'
import { UIText } from '@/ui/basics/UIText'
import { ShortNote } from '@/ui/notes/ShortNote'

/** What the dialogs say that start a lead. */
export function IntakeHints() {
  const { data: manifest } = useManifestQuery()
  const manifestName = StringUtils.capitalizeFirstLetter(manifest?.name ?? '')
  return (
    <>
      <UIText>{translate('HINT_LEAD_EMPLOYEE_GENERAL', { manifestName })}</UIText>
      <ShortNote emoji="☝️" description="HINT_PROCCED_IF_PARENT" />
    </>
  )
}
