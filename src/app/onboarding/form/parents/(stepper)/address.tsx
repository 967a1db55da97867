export { default } from '@/app/(app)/leads/form/parents/(stepper)/address'
