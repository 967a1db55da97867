/** The address of an account, as people may read it. Accounts without one of their own have got one that nobody reads. */
export const ownEmail = (email = '') => (email.startsWith('migrated+') ? '' : email)

/** Why somebody without an address gets no mail. */
export const missingEmail = (name: string) => `The school has no email address of ${name} to which it could write.`
