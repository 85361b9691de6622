import { existsSync, readFileSync } from 'node:fs';
import { readFile } from 'node:fs/promises';
import { basename } from 'node:path';
import { fileURLToPath } from 'node:url';
import { Emitter, type Device } from './modules';

interface Upload {
  httpMethod: string;
  uploadType: number;
  headers?: Record<string, string>;
  fieldName?: string;
  mimeType?: string;
  parameters?: Record<string, string>;
}

/** The files of this phone, whose disk is that of the machine, and how they are sent. */
export function fileSystem({ platform, emit, soon, user }: Device) {
  /** Ends when the user is back from another app. */
  let absence: Promise<void> | undefined;
  const lookAway = () => {
    user.looksAway = false;
    emit('appStateDidChange', { app_state: 'background' });
    absence = new Promise((resolve) => {
      setTimeout(() => {
        absence = undefined;
        emit('appStateDidChange', { app_state: 'active' });
        resolve();
      }, 500);
    });
  };

  class FileSystemFile extends Emitter {
    constructor(readonly uri: string) {
      super();
    }
    validatePath() {}
    get exists() {
      return existsSync(fileURLToPath(this.uri));
    }
    get size() {
      return readFileSync(fileURLToPath(this.uri)).length;
    }
    /** Expo takes the buffer behind these bytes, so nothing else may lie in it. */
    async bytes() {
      await soon();
      return new Uint8Array(await readFile(fileURLToPath(this.uri)));
    }
  }

  class FileSystemUploadTask extends Emitter {
    private readonly abort = new AbortController();

    async start(url: string, file: FileSystemFile, upload: Upload) {
      const { httpMethod: method, headers, uploadType, fieldName, mimeType: type, parameters = {} } = upload;
      const path = fileURLToPath(file.uri);
      const content = readFileSync(path);
      const form = new FormData();
      for (const [name, text] of Object.entries(parameters)) form.append(name, text);
      form.append(fieldName ?? basename(path), new Blob([content], { type }), basename(path));
      // The file on its way still arrives. Then the phone halts the app, and the next file breaks off.
      if (absence) {
        await absence;
        throw new Error('The network connection was lost.');
      }
      if (user.looksAway) lookAway();
      const body = uploadType === 1 ? form : content;
      const answer = await fetch(url, { method, headers, body, signal: this.abort.signal });
      // Android writes the names of headers small, iPhones as the server does.
      const named = (name: string) =>
        platform === 'ios' ? name.replace(/\b[a-z]/g, (letter) => letter.toUpperCase()) : name;
      const answered = [...answer.headers].map(([name, value]) => [named(name), value]);
      return { status: answer.status, body: await answer.text(), headers: Object.fromEntries(answered) };
    }
    cancel() {
      this.abort.abort();
    }
  }

  return { FileSystemFile, FileSystemDirectory: FileSystemFile, FileSystemUploadTask };
}
