/** The outlines of a spoon and a fork, 44 high and centred on x = 0, and what fills them. */
export const spoon =
  'M0 0C4.6 0 6.6 4.4 6.6 8.8C6.6 12.6 4.6 15.4 2 17.2L3 41A3 3 0 0 1-3 41L-2 17.2C-4.6 15.4-6.6 12.6-6.6 8.8C-6.6 4.4-4.6 0 0 0Z'
export const fork = 'M-6.6 0V8C-6.6 12.6-5 15.4-2 17.2L-3 41A3 3 0 0 0 3 41L2 17.2C5 15.4 6.6 12.6 6.6 8V0M0 0V15.5'
export const spoonBowl =
  'M0 1.2C3.9 1.2 5.4 5 5.4 8.8C5.4 12.2 3.6 14.6 0 18C-3.6 14.6-5.4 12.2-5.4 8.8C-5.4 5-3.9 1.2 0 1.2Z'
export const handle = 'M-2 17.2H2L3 41A3 3 0 0 1-3 41Z'
