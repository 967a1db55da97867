/** What a root folder of the lounge is for. Whatever lies in it has its category, too. */
export const FolderCategory = {
  FAQ: 'faq',
  ROOMS: 'rooms',
  DOCUMENTS: 'documents',
  INFO: 'information',
  SHARED: 'shared_with_me',
  PHOTOS: 'photos',
} as const
