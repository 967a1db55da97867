import plus from 'lucide/dist/esm/icons/plus.mjs'
import upload from 'lucide/dist/esm/icons/upload.mjs'
import { useState } from 'react'
import { LuIcon } from '@/ui/basics/LuIcon'
import { StyledFab } from '@/ui/basics/StyledFab'
import { FabModal } from '@/ui/overlays/FabModal'
import type { Addition } from './additions'

const items = [
  { title: 'LABEL_CREATE_FOLDER', icon: plus, action: 'createFolder' },
  { title: 'LABEL_UPLOAD_MEDIA_FILES', icon: upload, action: 'addAsset' },
] as const

type LoungeFabProps = { additions: Addition[]; onPressItem: (addition: Addition) => void }

/** Adds to the folder on show, where there is no room for the buttons of the header. */
export function LoungeFab({ additions, onPressItem }: LoungeFabProps) {
  const [isOpen, setOpen] = useState(false)
  return (
    <>
      <StyledFab
        aria-label="Add to this folder"
        icon={<LuIcon name={plus} size={24} color="white" />}
        bgColor="primary.700"
        right={20}
        bottom={50}
        onPress={() => setOpen(true)}
        // Out of sight while its dial is open, and still there to take the focus back.
        style={isOpen && { opacity: 0 }}
      />
      <FabModal
        isOpen={isOpen}
        fabItems={items.filter(({ action }) => additions.includes(action))}
        onPressItem={addition => {
          setOpen(false)
          onPressItem(addition)
        }}
        onClose={() => setOpen(false)}
      />
    </>
  )
}
