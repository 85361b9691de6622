import { execFile } from 'node:child_process';
import { promisify } from 'node:util';
import { test } from '@playwright/test';
import { bundleOf } from './phone';

const compilers: Partial<Record<NodeJS.Platform, string>> = {
  darwin: 'osx-bin/hermesc',
  linux: 'linux64-bin/hermesc',
  win32: 'win64-bin/hermesc.exe',
};

/** The last step by which Gradle and Xcode make a bundle. Node's engine takes JavaScript that Hermes refuses. */
test('Hermes compiles the bundle', async () => {
  const info = test.info();
  const compiler = `node_modules/hermes-compiler/hermesc/${compilers[process.platform]}`;
  const options = ['-w', '-O', '-emit-binary', '-out', info.outputPath('bundle')];
  await promisify(execFile)(compiler, [...options, bundleOf(info.project.name)]);
});
