// Installs the packages when they are missing or older than package-lock.json. Runs before every script that needs
// them, so it uses nothing but Node itself.
const { execSync } = require('node:child_process');
const { existsSync, mkdirSync, readFileSync, rmSync, statSync, writeFileSync } = require('node:fs');
const path = require('node:path');

const root = path.join(__dirname, '..');
const stamp = path.join(root, 'node_modules', '.installed-lock.json');
const turn = path.join(root, '.installing');
const LONGEST_INSTALL_MS = 10 * 60 * 1000;

const lockFile = readFileSync(path.join(root, 'package-lock.json'), 'utf8');
const isInstalled = () => existsSync(stamp) && readFileSync(stamp, 'utf8') === lockFile;

/** Two installations at a time would destroy each other's work. Answers false while another one runs. */
function takeTurn() {
  try {
    mkdirSync(turn);
    return true;
  } catch {
    if (existsSync(turn) && Date.now() - statSync(turn).mtimeMs > LONGEST_INSTALL_MS) rmSync(turn, { recursive: true });
    return false;
  }
}

function install() {
  try {
    // Another installation may have ended a moment ago.
    if (isInstalled()) return;
    console.log('Installing the packages, which takes about a minute ...');
    // Newer Node comes with the packages themselves, so npm's warnings about the machine's own Node don't matter.
    execSync('npm ci --no-audit --no-fund --loglevel=error', { cwd: root, stdio: 'inherit' });
    writeFileSync(stamp, lockFile);
  } finally {
    rmSync(turn, { recursive: true });
  }
}

while (!isInstalled()) {
  if (takeTurn()) install();
  else Atomics.wait(new Int32Array(new SharedArrayBuffer(4)), 0, 0, 1000);
}
