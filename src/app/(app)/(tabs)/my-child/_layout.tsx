export { MyChildLayout as default } from '@/features/children/MyChildLayout'
