export { Unmatched as default } from '@/shell/entry/Unmatched'
