import chevronDown from 'lucide/dist/esm/icons/chevron-down.mjs'
import chevronUp from 'lucide/dist/esm/icons/chevron-up.mjs'
import tent from 'lucide/dist/esm/icons/tent.mjs'
import { useState } from 'react'
import { LuButton } from '@/ui/basics/LuButton'
import { LuMenu } from '@/ui/menus/LuMenu'
import { RegisterStudentSlide } from './RegisterStudentSlide'
import type { RegisterType } from './registration'

/** Registers a child for one of the camps: one of the school, or a guest. */
export function RegisterMenu() {
  const [registerType, open] = useState<RegisterType>()
  return (
    <>
      <LuMenu
        width={162}
        placement="bottom left"
        label="LABEL_REGISTER"
        items={[
          { name: 'LABEL_EXISTING_CHILD', onPress: () => open('existingChildren') },
          { name: 'LABEL_NEW_CHILD', onPress: () => open('newChildren') },
        ]}
        trigger={trigger => (
          <LuButton
            {...trigger}
            variant="outline"
            width={162}
            LeftIconName={tent}
            endIconName={trigger['aria-expanded'] ? chevronUp : chevronDown}
          >
            LABEL_REGISTER
          </LuButton>
        )}
      />
      {registerType && <RegisterStudentSlide isOpen registerType={registerType} onClose={() => open(undefined)} />}
    </>
  )
}
