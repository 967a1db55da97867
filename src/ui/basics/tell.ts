export { announce as tell } from './announce'
