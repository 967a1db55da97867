import { Text } from 'react-native'
import { urlByName, useManifestQuery } from '@/core/api/tenant'
import { translate } from '@/core/texts/translate'
import { OutLink } from '@/ui/basics/OutLink'

/** The ways to what a person agrees to, as the end of a sentence. `terms` is what the terms are called there. */
export function TermsLinks({ terms = 'LABEL_TERMS_AND_CONDITIONS' }: { terms?: string }) {
  const { data: manifest } = useManifestQuery()
  return (
    <>
      <OutLink href={urlByName(manifest?.links, 'terms_and_conditions')}>{translate(terms).trim()}</OutLink>
      <Text> and </Text>
      <OutLink href={urlByName(manifest?.links, 'privacy_policy')}>{translate('LABEL_PRIVACY_POLICY')}</OutLink>
    </>
  )
}
