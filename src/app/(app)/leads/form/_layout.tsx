import { Slot } from 'expo-router'
import { guarded } from '@/shell/pages/guarded'

export default guarded(Slot, { actions: ['lead.create'] })
