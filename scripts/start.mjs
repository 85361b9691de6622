import { installPackages, quietExpo, run } from './prepare.mjs';

installPackages();
run('npm', ['run', '--silent', 'build:web'], quietExpo);
run('npx', ['tsx', 'sandbox/start.ts']);
