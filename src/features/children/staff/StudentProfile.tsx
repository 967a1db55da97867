/** On a phone the office reads the general information alone. */
export { ChildProfileWeb as StudentProfile } from './ChildProfileWeb'
