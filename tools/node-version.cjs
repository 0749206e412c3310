// Every command loads this before itself. It must run on any Node.js, so that an old one hears what is wrong.
const { engines } = require('../package.json');

const needed = engines.node.replace('>=', '');
const [major, minor] = process.versions.node.split('.').map(Number);
const [neededMajor, neededMinor] = needed.split('.').map(Number);

if (major < neededMajor || (major === neededMajor && minor < neededMinor)) {
  console.error(
    `Orlem needs Node.js ${needed} or newer, and this is ${process.versions.node}. Install a newer one and try again.`,
  );
  process.exit(1);
}
