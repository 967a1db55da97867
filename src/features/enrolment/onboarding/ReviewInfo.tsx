import chevronLeft from 'lucide/dist/esm/icons/chevron-left.mjs'
import chevronRight from 'lucide/dist/esm/icons/chevron-right.mjs'
import { type ComponentType, type ReactNode, useState } from 'react'
import { View } from 'react-native'
import { useAppSelector } from '@/core/store/createStore'
import { leadFormSelectors } from '@/core/store/leadFormSlice'
import { ArrayUtils } from '@/core/utils/ArrayUtils'
import { fullName } from '@/core/utils/fullName'
import { AuthorizePickupSvg } from '@/illustrations/AuthorizePickupSvg'
import { BabyFaceSvg } from '@/illustrations/BabyFaceSvg'
import { ParentInformationSvg } from '@/illustrations/ParentInformationSvg'
import { LuButton } from '@/ui/basics/LuButton'
import { LuDangerButton } from '@/ui/basics/LuDangerButton'
import { LuIcon } from '@/ui/basics/LuIcon'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { takeFocus } from '@/ui/basics/takeFocus'
import { UIText } from '@/ui/basics/UIText'
import { ShortNote } from '@/ui/notes/ShortNote'
import { PageButtons } from '@/ui/overlays/PageButtons'
import { themed } from '@/ui/theme/theme'
import { stepButton } from '../parts/stepButton'
import { ChildrenReviewPanel } from './ChildrenReviewPanel'
import { GuardianReviewPanel } from './GuardianReviewPanel'

type Section = {
  key: string
  title: string
  /** Who stands in it. */
  people: { basic_profile: { first_name: string; last_name: string } }[]
  Picture: ComponentType
  panel: ReactNode
}

/** What the form holds, by its sections. */
function useSections(): Section[] {
  const { applicants_attributes, parents, authorized_pickups } = useAppSelector(leadFormSelectors.selectLeadForm)
  // Whoever is alone has left the second one blank.
  const known = parents.filter(({ basic_profile }) => basic_profile.email)
  return [
    {
      key: 'childrenInfo',
      title: 'Children Information',
      people: applicants_attributes,
      Picture: BabyFaceSvg,
      panel: <ChildrenReviewPanel />,
    },
    {
      key: 'parentsInfo',
      title: 'Parent Information',
      people: known,
      Picture: ParentInformationSvg,
      panel: <GuardianReviewPanel title="Parents' Information" Picture={ParentInformationSvg} users={known} />,
    },
    ...ArrayUtils.returnIf(authorized_pickups.length > 0, {
      key: 'pickersInfo',
      title: 'Authorized Pick Ups',
      people: authorized_pickups,
      Picture: AuthorizePickupSvg,
      panel: (
        <GuardianReviewPanel
          title="Authorized Pick Ups' Information"
          Picture={AuthorizePickupSvg}
          users={authorized_pickups}
        />
      ),
    }),
  ]
}

const useStyles = themed(theme => ({
  sections: { gap: theme.space(3) },
  section: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.space(3),
    minHeight: 64,
    paddingHorizontal: theme.space(4),
    paddingVertical: theme.space(3),
    borderRadius: theme.radius.md,
    backgroundColor: theme.color('gray.100'),
  },
  words: { flex: 1 },
  back: { flexDirection: 'row', alignItems: 'center', gap: theme.space(2), minHeight: 44, alignSelf: 'flex-start' },
  panel: { gap: theme.space(4), paddingTop: theme.space(4), borderTopWidth: 1, borderColor: theme.color('black12') },
}))

/** The sections of the form, of which one can be opened at a time. */
export function ReviewInfo({ onCancel, onContinue }: { onCancel: () => void; onContinue: () => void }) {
  const styles = useStyles()
  const sections = useSections()
  const [{ openKey, leftKey }, show] = useState<{ openKey?: string; leftKey?: string }>({})
  const open = sections.find(({ key }) => key === openKey)
  const close = () => show({ leftKey: openKey })

  return (
    <>
      <ShortNote emoji="🙂" description="HINT_REVIEW" />
      {open ? (
        <View>
          <LuTouchableOpacity ref={takeFocus} testID="backBtn" onPress={close} style={styles.back}>
            <LuIcon name={chevronLeft} size={20} color="primary.700" />
            <UIText text="LABEL_GO_BACK_LISTING" weight="semiBold" color="primary.700" />
          </LuTouchableOpacity>
          <View style={styles.panel}>
            {open.panel}
            <PageButtons>
              <LuButton testID="backBtn" variant="outline" onPress={close} style={stepButton}>
                BTN_GO_BACK
              </LuButton>
            </PageButtons>
          </View>
        </View>
      ) : (
        <>
          <View style={styles.sections}>
            {sections.map(({ key, title, people, Picture }) => (
              <LuTouchableOpacity
                key={key}
                ref={key === leftKey ? takeFocus : undefined}
                testID={key}
                onPress={() => show({ openKey: key })}
                style={styles.section}
              >
                <Picture />
                <View style={styles.words}>
                  <UIText text={title} weight="semiBold" />
                  <UIText size={12} color="black60">
                    {people.map(({ basic_profile }) => fullName(basic_profile)).join(', ')}
                  </UIText>
                </View>
                <LuIcon name={chevronRight} size={20} color="black54" />
              </LuTouchableOpacity>
            ))}
          </View>
          <PageButtons>
            <LuDangerButton testID="cancelBtn" onPress={onCancel} style={stepButton}>
              BTN_CANCEL
            </LuDangerButton>
            <LuButton testID="continueBtn" onPress={onContinue} style={stepButton}>
              BTN_CONTINUE
            </LuButton>
          </PageButtons>
        </>
      )}
    </>
  )
}
