import { rooms } from './routes/rooms';

/** Every operation of the server by its name, one file a family of routes. */
export const catalogue = {
  ...rooms,
};
