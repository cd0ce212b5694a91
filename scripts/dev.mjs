// Builds the client and restarts the server whenever a file changes.
import { spawn } from 'node:child_process';

const commands = [
  ['ng', 'build', '--watch', '--configuration', 'development'],
  ['tsx', 'watch', 'server/main.ts'],
];
// Windows finds the tools only through a shell.
const options = { stdio: 'inherit', shell: process.platform === 'win32' };
const tools = commands.map(([tool, ...args]) => spawn(tool, args, options));
for (const tool of tools) {
  tool.on('exit', (code) => {
    for (const other of tools) other.kill();
    process.exit(code);
  });
}
