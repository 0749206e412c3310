export { askService as areaAt } from './askService';
