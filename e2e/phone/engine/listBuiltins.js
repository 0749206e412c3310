// Prints what an engine has built in, an object a line with all its names. To renew `builtins.txt`, run this with the
// command-line engine of the version that the installed React Native names: `hermes listBuiltins.js`.
var lines = [];
var seen = [];
function list(object, path) {
  if (object === null || !/object|function/.test(typeof object) || seen.indexOf(object) >= 0)
    return;
  seen.push(object);
  var names = Object.getOwnPropertyNames(object).filter(
    (name) =>
      !/^(length|name|arguments|caller|callee)$/.test(name) && !(path && name === 'constructor'),
  );
  if (names.length > 0) lines.push(`${path || 'globalThis'}: ${names.sort().join(' ')}`);
  names.forEach((name) => {
    var value;
    try {
      value = object[name];
    } catch (_) {
      return;
    }
    list(value, path ? `${path}.${name}` : name);
  });
}
list(globalThis, '');
print(lines.join('\n'));
