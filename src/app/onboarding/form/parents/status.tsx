export { default } from '@/app/(app)/leads/form/parents/status'
