/**
 * Works out the permitted birthdays from the current time at each call, and counts both ends as
 * permitted.
 */
const YOUNGEST = 18;
const OLDEST = 100;

function yearsAgo(years: number) {
  const date = new Date();
  // 29 February less 18 years becomes 1 March.
  date.setFullYear(date.getFullYear() - years);
  return date;
}

/** The permitted birthdays. */
export const birthdayBounds = (youngest = YOUNGEST) => ({
  minimum: yearsAgo(OLDEST),
  maximum: yearsAgo(youngest),
});

export function isOfAge(birthday: Date, youngest?: number): boolean {
  const { minimum, maximum } = birthdayBounds(youngest);
  return birthday >= minimum && birthday <= maximum;
}
