export { default } from '@/app/(app)/leads/form/children/index'
