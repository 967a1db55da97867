/** The days on which the school is open. */
export const daysOfWeek: readonly string[] = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday']
