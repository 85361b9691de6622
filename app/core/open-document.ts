import { reportError } from '#/platform/crash-reports';
import { keepPdf } from '#/platform/documents';
import type { ApiResponse } from './http/response';

/** Every PDF begins with this. */
const mark = '%PDF-';
const isPdf = (content: Uint8Array) => String.fromCharCode(...content.subarray(0, mark.length)) === mark;

/** A name that no device refuses, and that can't lead into another folder. */
export const fileName = (name: string) => name.replace(/[\p{Cc}\\/:*?"<>|]/gu, '_');

/**
 * Keeps and opens a PDF that the marketplace has sent: an invoice, a shipping label. `answer` comes from a service that
 * asks for the raw bytes. Resolves to false if no PDF came, but a refusal or the login page of a hotel's network: that never reaches
 * the disk.
 */
export async function openDocument(answer: ApiResponse<ArrayBuffer>, name: string): Promise<boolean> {
  if (!answer.ok || answer.status !== 200) return false;
  const content = new Uint8Array(answer.data);
  if (!isPdf(content)) return false;
  try {
    await keepPdf(content, fileName(name));
    return true;
  } catch (error) {
    reportError(error, 'Document not kept');
    return false;
  }
}
