export { default } from '@/app/(app)/leads/form/parents/(stepper)/add-another'
