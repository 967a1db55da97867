import calendar from 'lucide/dist/esm/icons/calendar.mjs'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { ExtraCareRequest } from '@/core/api/extraCare'
import { type CareValues, enteredCare } from '@/features/billing-store/parts/careForm'
import { StoreHint } from '@/features/billing-store/parts/StoreHint'
import { LuButton } from '@/ui/basics/LuButton'
import { takeFocus } from '@/ui/basics/takeFocus'
import { UIText } from '@/ui/basics/UIText'
import { LuModal } from '@/ui/overlays/LuModal'
import { useShownFailure } from '@/ui/overlays/useShownFailure'
import { ExtraCareDatePicker } from './ExtraCareDatePicker'
import { useExtraHourWrite } from './useExtraHourWrite'

const entered = enteredCare()

const styles = StyleSheet.create({
  intro: { gap: 24 },
  picking: { gap: 16 },
  start: { outlineStyle: 'none' as never },
})

type AvailAnExtraHourSliderProps = {
  onClose: () => void
  /** The request that is changed; new hours without it. */
  request?: ExtraCareRequest
}

/** A family spends hours of its voucher on an early bird or a late pickup, or changes one of them. */
export function AvailAnExtraHourSlider({ onClose, request }: AvailAnExtraHourSliderProps) {
  const [isPicking, setPicking] = useState(request !== undefined)
  const send = useExtraHourWrite(request)
  const { failure, watch } = useShownFailure()
  return (
    <LuModal<CareValues>
      isOpen
      onClose={onClose}
      headingText="LABEL_AVAIL_AN_EXTRA_HOUR"
      showCloseButton
      primaryBtnText={request ? 'BTN_UPDATE' : 'BTN_DONE'}
      secondaryBtnText="BTN_CANCEL"
      hideFooter={!isPicking}
      submitDisabled={!isPicking}
      initialValues={request && { child_id: request.child_details._id, date_time_slots: [] }}
      keptAs={`extra hour ${request?._id ?? ''}`}
      entered={entered}
      onSubmit={values => watch(send(values))}
      notice={failure}
    >
      {isPicking ? (
        <View style={styles.picking}>
          <View ref={request ? undefined : takeFocus} tabIndex={-1} style={styles.start}>
            <StoreHint text="HINT_PICK_A_DATE_FOR_EXTRA_CARE" />
          </View>
          <ExtraCareDatePicker request={request} />
        </View>
      ) : (
        <View style={styles.intro}>
          <StoreHint text="HINT_AVAIL_AN_EXTRA_HOUR" />
          <UIText text="LABEL_PICK_YOUR_DESIRED_DAY_EXTRA_CARE" size={16} weight="semiBold" align="center" />
          <LuButton variant="outline" endIconName={calendar} testID="btnPickADate" onPress={() => setPicking(true)}>
            BTN_PICK_A_DATE
          </LuButton>
        </View>
      )}
    </LuModal>
  )
}
