export { PageStack as default } from '@/shell/pages/PageStack'
