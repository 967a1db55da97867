/** The children of a family, and above them the pages of the child that was opened. */
export { PageStack as MyChildLayout } from '@/shell/pages/PageStack'
