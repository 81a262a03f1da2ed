// Installs the packages when they are missing or older than package-lock.json. Runs before every script that needs
// them, so it uses nothing but Node itself, down to version 20.
const { spawn } = require('node:child_process');
const { existsSync, mkdirSync, readFileSync, rmSync, statSync, utimesSync, writeFileSync } = require('node:fs');
const path = require('node:path');

const root = path.join(__dirname, '..');
const stamp = path.join(root, 'node_modules', '.installed-lock.json');
const turn = path.join(root, '.installing');
const SIGN_OF_LIFE_MS = 1000;
/** An installation that gives no sign of life for so long was interrupted. */
const LONGEST_SILENCE_MS = 10 * SIGN_OF_LIFE_MS;
/** The tools run on it. For Linux on x64 it is one of the packages. */
const NODE_VERSION = 24;

const lockFile = readFileSync(path.join(root, 'package-lock.json'), 'utf8');
/** Without the project itself, which may now ask by name for what is there already. */
const packagesOf = (lock) => JSON.stringify({ ...JSON.parse(lock).packages, '': undefined });
const isInstalled = () => {
  const installed = existsSync(stamp) && readFileSync(stamp, 'utf8');
  return installed === lockFile || (installed && packagesOf(installed) === packagesOf(lockFile));
};

const bringsNode = process.platform === 'linux' && process.arch === 'x64';
if (!bringsNode && Number.parseInt(process.versions.node, 10) < NODE_VERSION) {
  console.error(`This needs Node ${NODE_VERSION} or newer, and here is ${process.version}: see https://nodejs.org`);
  process.exit(1);
}

/** Two installations at a time would destroy each other's work. Answers false while another one runs. */
function takeTurn() {
  try {
    mkdirSync(turn);
    return true;
  } catch {
    const lastSign = statSync(turn, { throwIfNoEntry: false })?.mtimeMs;
    if (lastSign !== undefined && Date.now() - lastSign > LONGEST_SILENCE_MS) rmSync(turn, { recursive: true });
    return false;
  }
}

/** Answers npm's exit code. */
async function install() {
  const signs = setInterval(() => utimesSync(turn, new Date(), new Date()), SIGN_OF_LIFE_MS);
  try {
    // Another installation may have ended a moment ago.
    if (isInstalled()) return 0;
    console.log('Installing the packages, which takes about a minute ...');
    // Newer Node comes with the packages themselves, so npm's warnings about the machine's own Node don't matter.
    const npm = spawn('npm ci --no-audit --no-fund --loglevel=error', { cwd: root, stdio: 'inherit', shell: true });
    const code = await new Promise((resolve) => npm.once('exit', resolve));
    if (code === 0) writeFileSync(stamp, lockFile);
    return code ?? 1;
  } finally {
    clearInterval(signs);
    rmSync(turn, { recursive: true });
  }
}

async function main() {
  let isWaiting = false;
  while (!isInstalled() && !process.exitCode) {
    if (takeTurn()) process.exitCode = await install();
    else {
      if (!isWaiting) console.log('Another terminal installs the packages: waiting until it has ended ...');
      isWaiting = true;
      await new Promise((resolve) => setTimeout(resolve, SIGN_OF_LIFE_MS));
    }
  }
}

void main();
