/**
 * From now on this program's `Date` is that many milliseconds ahead, or the one of a page or a phone that runs in it.
 * Pages are given this function by itself.
 */
function setDateAhead(ahead, scope = globalThis) {
  const itsDate = scope.Date;
  const clock = itsDate.now;
  const now = () => clock() + ahead;
  itsDate.now = now;
  scope.Date = new Proxy(itsDate, {
    construct: (target, given, made) =>
      Reflect.construct(target, given.length > 0 ? given : [now()], made),
  });
  itsDate.prototype.constructor = scope.Date;
}

/** `npm test` gives it to all programs that it starts, so that they agree on the time. */
const ahead = Number(process.env.ORLEM_AHEAD ?? 0);
if (ahead) setDateAhead(ahead);

module.exports = { ahead, setDateAhead };
