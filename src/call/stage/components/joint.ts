import { middle } from '../along';

/** The white ground of the heart between the two. */
export const joint = {
  ...middle(54),
  alignItems: 'center',
  justifyContent: 'center',
  borderRadius: 54,
  backgroundColor: 'white',
} as const;
