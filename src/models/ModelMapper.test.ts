import { ModelMapper } from './ModelMapper';
import { User } from './User';

describe('ModelMapper', () => {
  it('fills records from the server keys and drops the rest', () => {
    const user = ModelMapper({ id: 7, gender: false, unknown: 1 }, User);
    expect(user).toBeInstanceOf(User);
    expect({ ...user }).toEqual({ id: 7, gender: false });
  });

  it('keeps lists in order and answers null for nothing', () => {
    expect(ModelMapper([{ id: 1 }, { id: 2 }], User).map(({ id }) => id)).toEqual([1, 2]);
    expect(ModelMapper([], User)).toEqual([]);
    expect(ModelMapper(undefined, User)).toBeNull();
  });
});
