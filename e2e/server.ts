import { ChildProcess, spawn } from 'node:child_process';
import { once } from 'node:events';

/** The built server in a process of its own. */
export class Server {
  /** What it has written to its console since it became ready. */
  output = '';

  private constructor(
    private readonly child: ChildProcess,
    readonly address: string,
  ) {
    child.stdout!.on('data', (text) => (this.output += text));
  }

  /** Rejects with the exit code and the error output if the server doesn't start. */
  static start(dataFile: string, settings: NodeJS.ProcessEnv = {}): Promise<Server> {
    const env = { ...process.env, PORT: '0', DATA: dataFile, ...settings };
    const child = spawn(process.execPath, ['dist/server.js'], { env });
    return new Promise((resolve, reject) => {
      let errors = '';
      child.stderr.on('data', (text) => (errors += text));
      child.on('close', (code) => reject(new Error(`Exit code ${code}: ${errors}`)));
      child.stdout.on('data', (text) => {
        const ready = /Ready at (\S+)/.exec(String(text));
        if (!ready) return;
        child.stderr.pipe(process.stderr);
        resolve(new Server(child, ready[1]));
      });
    });
  }

  async stop(signal?: NodeJS.Signals): Promise<void> {
    if (this.child.kill(signal)) await once(this.child, 'exit');
  }
}
