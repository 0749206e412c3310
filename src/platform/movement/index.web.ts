export { movementWanted } from '../loop/movementWanted';
