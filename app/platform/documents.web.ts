/** Hands a PDF to the browser, which keeps it among its downloads and offers to open it. */
export async function keepPdf(content: Uint8Array<ArrayBuffer>, name: string) {
  const address = URL.createObjectURL(new Blob([content], { type: 'application/pdf' }));
  Object.assign(document.createElement('a'), { href: address, download: name }).click();
  // Some browsers only read the file after the click has been dealt with.
  setTimeout(() => URL.revokeObjectURL(address), 60_000);
}
