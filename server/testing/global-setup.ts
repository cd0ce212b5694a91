import { execFileSync } from 'node:child_process';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { TestProject } from 'vitest/node';

declare module 'vitest' {
  interface ProvidedContext {
    /** The database with the demo companies, of which tests open copies. */
    demoFile: string;
  }
}

/** Fills the demo once for each run of the tests, and again for each rerun in watch mode. */
export default function setup(project: TestProject): void {
  const folder = mkdtempSync(join(tmpdir(), 'business-demo-'));
  process.once('exit', () => rmSync(folder, { recursive: true }));
  const file = join(folder, 'demo.db');
  // A process of its own has no cached modules, so it always runs the code as it stands.
  const writeDemo = () => {
    // An error's trace has to reach the line of the demo that caused it.
    const options = ['--stack-trace-limit=50', '--import', 'tsx'];
    const script = [...options, 'server/testing/write-demo.ts', file];
    execFileSync(process.execPath, script, { stdio: 'inherit' });
  };
  writeDemo();
  project.onTestsRerun(writeDemo);
  project.provide('demoFile', file);
}
