import heart from 'lucide/dist/esm/icons/heart.mjs'
import pulse from 'lucide/dist/esm/icons/heart-pulse.mjs'
import plus from 'lucide/dist/esm/icons/plus.mjs'
import { useState } from 'react'
import { useForm, useFormState } from 'react-final-form'
import { View } from 'react-native'
import type { HealthProfile } from '@/core/api/children'
import { translate } from '@/core/texts/translate'
import { LuButton } from '@/ui/basics/LuButton'
import { UIText } from '@/ui/basics/UIText'
import { LuExpandable } from '@/ui/choices/LuExpandable'
import { LuExpandableItem } from '@/ui/choices/LuExpandableItem'
import { ShortNote } from '@/ui/notes/ShortNote'
import { HealthConcern } from './HealthConcern'

type Values = { health_profiles: HealthProfile[] }

/** A family describes up to two concerns. */
const most = 2

const blank: HealthProfile = { name: '', actions: '', categories: [] }

/**
 * Whether a child that is to be enrolled has health concerns, and which: the `health_profiles` of the form around it. A
 * child of the school has its own page, `children/health/ChildHealth`.
 */
export function ChildHealth() {
  const form = useForm<Values>()
  const { health_profiles: concerns } = useFormState<Values>({ subscription: { values: true } }).values
  const [putAside, setPutAside] = useState(concerns)
  const change = (changed: HealthProfile[]) => form.change('health_profiles', changed)

  function answer(position: number | undefined) {
    if (position === 0) {
      const [first, second] = putAside
      change([first ?? blank, second?.name || second?.actions ? second : []].flat())
    } else {
      setPutAside(concerns)
      change([])
    }
  }

  return (
    <View style={{ gap: 12 }}>
      <UIText text="HINT_MENTION_HEALTH_CONCERN" heading={1} size={18} weight="semiBold" />
      <ShortNote emoji="☝️" description="HINT_ADD_TWO_REASONS" />
      <LuExpandable
        aria-label={translate('HINT_MENTION_HEALTH_CONCERN')}
        index={concerns.length > 0 ? 0 : 1}
        onChange={answer}
      >
        <LuExpandableItem compact title="LABEL_YES" leftIcon={pulse}>
          <View style={{ gap: 12 }}>
            {concerns.map((_, i) => (
              <HealthConcern
                // biome-ignore lint/suspicious/noArrayIndexKey: the place is all that tells them apart
                key={i}
                index={i}
                onDelete={concerns.length > 1 ? () => change(concerns.filter((_, other) => other !== i)) : undefined}
              />
            ))}
            {concerns.length < most && (
              <LuButton variant="outline" LeftIconName={plus} onPress={() => change([...concerns, blank])}>
                BTN_ADD_HEALTH_CONCERN
              </LuButton>
            )}
          </View>
        </LuExpandableItem>
        <LuExpandableItem compact title="LABEL_NO" leftIcon={heart} />
      </LuExpandable>
    </View>
  )
}
