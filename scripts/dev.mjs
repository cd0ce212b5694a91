// Builds the client and restarts the server whenever a file changes.
import { spawn } from 'node:child_process';

const tools = [
  ['ng', 'build', '--watch', '--configuration', 'development'],
  ['tsx', 'watch', 'server/main.ts'],
];
for (const [tool, ...options] of tools) {
  spawn(tool, options, { stdio: 'inherit', shell: true }).on('exit', (code) => process.exit(code));
}
