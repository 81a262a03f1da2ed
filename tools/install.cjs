// Installs the packages when they are missing or older than package-lock.json. Runs before every script that needs
// them, so it uses nothing but Node itself.
const { execSync } = require('node:child_process');
const { existsSync, readFileSync, writeFileSync } = require('node:fs');
const path = require('node:path');

const root = path.join(__dirname, '..');
const stamp = path.join(root, 'node_modules', '.installed-lock.json');
const lock = readFileSync(path.join(root, 'package-lock.json'), 'utf8');

if (!existsSync(stamp) || readFileSync(stamp, 'utf8') !== lock) {
  console.log('Installing the packages, which takes about a minute ...');
  // Newer Node comes with the packages themselves, so npm's warnings about the machine's own Node don't matter.
  execSync('npm ci --no-audit --no-fund --loglevel=error', { cwd: root, stdio: 'inherit' });
  writeFileSync(stamp, lock);
}
