/**
 * The whole reply. An iPhone's own reading of it never ends where the connection breaks within it, nor when the request
 * is cancelled: here the signal ends it, which therefore has to come some time.
 */
export function replyText(response: Response, signal: AbortSignal): Promise<string> {
  return new Promise((resolve, reject) => {
    const giveUp = () => reject(signal.reason ?? new Error('The reply was given up.'));
    if (signal.aborted) return giveUp();
    signal.addEventListener('abort', giveUp);
    response.text().then(resolve, reject);
  });
}
