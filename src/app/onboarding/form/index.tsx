export { default } from '@/app/(app)/leads/form/index'
