/** The children's lunches, for the office and the kitchen. */
export { MealListing as default } from './MealListing'
