import eye from 'lucide/dist/esm/icons/eye.mjs'
import pencil from 'lucide/dist/esm/icons/pencil.mjs'
import trash from 'lucide/dist/esm/icons/trash.mjs'
import { useState } from 'react'
import { View } from 'react-native'
import { LuButton } from '@/ui/basics/LuButton'
import { LuDangerButton } from '@/ui/basics/LuDangerButton'
import { LuIcon } from '@/ui/basics/LuIcon'
import { LuIconButton } from '@/ui/basics/LuIconButton'
import { LuLoadableView } from '@/ui/basics/LuLoadableView'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { UIButtonGroup } from '@/ui/basics/UIButtonGroup'
import { UIText } from '@/ui/basics/UIText'
import { LuPillToggle } from '@/ui/choices/LuPillToggle'
import { LuToast } from '@/ui/overlays/LuToast'
import { showProgressToast, showResultToast, toasts } from '@/ui/overlays/toasts'
import { Specimen } from './Specimen'

const schemes = ['primary', 'success', 'error', 'disabled'] as const
const variants = ['solid', 'outline', 'subtle', 'ghost', 'unstyled'] as const
const pause = (time: number) => new Promise(done => setTimeout(done, time))

export default function ButtonsSection() {
  const [saved, setSaved] = useState(0)
  const [period, setPeriod] = useState('week')
  return (
    <>
      <Specimen title="LuButton">
        {variants.flatMap(variant =>
          schemes.map(scheme => (
            <LuButton key={`${variant} ${scheme}`} variant={variant} colorScheme={scheme} LeftIconName={pencil}>
              {`${variant} ${scheme}`}
            </LuButton>
          )),
        )}
        <LuButton isDisabled>isDisabled</LuButton>
        <LuButton isLoading>isLoading</LuButton>
        <LuButton isLoading isLoadingText="Saving">
          isLoadingText
        </LuButton>
        <LuButton size="sm">small</LuButton>
        <LuButton
          onPress={async () => {
            await pause(2000)
            setSaved(count => count + 1)
          }}
        >
          {`Save slowly (saved ${saved} times)`}
        </LuButton>
      </Specimen>

      <Specimen title="LuDangerButton, LuIconButton, LuTouchableOpacity, UIButtonGroup, LuPillToggle">
        <LuDangerButton>Clear</LuDangerButton>
        <LuIconButton icon={trash} aria-label="Delete the note" />
        <LuTouchableOpacity aria-label="Show Mia">
          <LuIcon name={eye} size={24} />
        </LuTouchableOpacity>
        <View style={{ width: 320 }}>
          <UIButtonGroup
            items={[
              { title: 'Parents', variant: 'solid' },
              { title: 'Staff', variant: 'outline' },
            ]}
          />
        </View>
        <LuPillToggle
          options={[
            { label: 'Week', value: 'week' },
            { label: 'Month', value: 'month' },
          ]}
          value={period}
          onChange={setPeriod}
        />
      </Specimen>

      <Specimen title="LuToast">
        <View style={{ width: '100%', maxWidth: 360, gap: 8 }}>
          <LuToast msg="The child has been signed in" onClose={() => {}} />
          <LuToast variant="info" msg="The school closes at 15:00 today" />
          <LuToast variant="error" msg="ERROR_MAX_SIZE" onClose={() => {}} />
          <LuToast variant="loading" msg="Uploading" />
        </View>
        <LuButton variant="outline" onPress={() => void showResultToast('success', 'Saved')}>
          Show a result
        </LuButton>
        <LuButton
          variant="outline"
          onPress={async () => {
            const id = showProgressToast('Uploading')
            await pause(1500)
            toasts.close(id)
          }}
        >
          Show work under way
        </LuButton>
      </Specimen>

      <Specimen title="LuLoadableView and Loader">
        <View style={{ width: 320, height: 160 }}>
          <LuLoadableView isLoading>
            <UIText>Not to be seen</UIText>
          </LuLoadableView>
        </View>
      </Specimen>
    </>
  )
}
