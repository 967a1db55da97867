export { default } from '@/app/(app)/(tabs)/my-lounge/[folderId]'
