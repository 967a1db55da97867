export { default } from '@/app/(app)/leads/form/children/add/schedules'
