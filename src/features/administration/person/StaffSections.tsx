import { View } from 'react-native'
import type { UserProfile } from '@/core/api/users'
import { ArrayUtils } from '@/core/utils/ArrayUtils'
import { listEmployment, listPay, listResidence } from '@/features/administration/parts/personRows'
import { FileDownload } from '@/ui/files/FileDownload'
import { InformationRows } from '@/ui/layout/InformationRows'
import { InformationSection } from '@/ui/layout/InformationSheet'

/** What the school keeps about those who work for it, for themselves and for administrators. */
export function StaffSections({ profile }: { profile: UserProfile }) {
  const { qualification_certificates: certificates = [] } = profile
  return (
    <>
      <InformationSection title="LABEL_EMPLOYEE_DETAILS">
        <InformationRows
          rows={[
            ...listEmployment(profile),
            ...ArrayUtils.returnIf(certificates.length > 0, {
              title: 'LABEL_QUALIFICATION_CERTIFICATES',
              value: (
                <View style={{ gap: 8, maxWidth: 360 }}>
                  {certificates.map(({ url, blob, file_name }, i) => (
                    <FileDownload key={url} title={file_name || `Attachment ${i + 1}`} blob={blob} />
                  ))}
                </View>
              ),
            }),
          ]}
        />
      </InformationSection>
      <InformationSection title="LABEL_NATIONALITY_RESIDENCE_INFO">
        <InformationRows rows={listResidence(profile)} />
      </InformationSection>
      <InformationSection title="LABEL_FINANCIAL_INFORMATION">
        <InformationRows rows={listPay(profile)} />
      </InformationSection>
    </>
  )
}
