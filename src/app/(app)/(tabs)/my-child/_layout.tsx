export { MyChildLayout as default } from '@/features/children/family/MyChildLayout'
