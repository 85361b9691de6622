import expo from 'eslint-config-expo/flat.js';
import rooms from './scripts/lint-rooms.mjs';

export default [
  { ignores: ['dist/**', 'android/**', 'ios/**', '.expo/**', '**/*.json'] },
  ...expo,
  {
    settings: { 'import/resolver': { typescript: { project: './tsconfig.json' } } },
    rules: {
      // Generator functions without a yield are how a workflow without a wait is written.
      'require-yield': 'off',
    },
  },
  {
    files: ['app/**/*.{ts,tsx}'],
    plugins: { varko: rooms },
    rules: {
      'varko/rooms': 'error',
      'no-restricted-imports': [
        'error',
        { patterns: [{ regex: '^\\.\\./', message: "Import from another folder by the alias '#/…'." }] },
      ],
    },
  },
];
