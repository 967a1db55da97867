// Part of the first visit, which would otherwise wait for it once more.
export { default } from '@/shell/entry/SignInScreen'
