const transferWithin = 300_000;

export async function sendFile(uri: string, address: string, sign: () => Record<string, string>) {
  const file = await (await fetch(uri)).blob();
  try {
    // Without a type of its own, the body brings no header that nobody has signed.
    const body = new Blob([file]);
    const signal = AbortSignal.timeout(transferWithin);
    const { status, headers } = await fetch(address, { method: 'PUT', headers: sign(), body, signal });
    return { status, date: headers.get('date') };
  } catch {
    return {};
  }
}
