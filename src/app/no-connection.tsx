export { NoConnection as default } from '@/shell/entry/NoConnection'
