// Runs all checks for a change: types, lint and format, the build, and all tests.
import { spawnSync } from 'node:child_process';

const steps = [
  ['tsc'],
  ['biome', 'ci', '--reporter=summary'],
  ['vite', 'build', '--logLevel', 'warn'],
  ['vitest', 'run', ...process.argv.slice(2)],
];

for (const [command, ...args] of steps) {
  console.log(`\n> ${command} ${args.join(' ')}`);
  const { status } = spawnSync('npx', ['--no-install', command, ...args], { stdio: 'inherit' });
  if (status !== 0) {
    process.exit(status ?? 1);
  }
}
