export { default } from '@/app/(app)/leads/form/pickups/index'
