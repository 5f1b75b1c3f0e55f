/**
 * Reads the whole reply. On an iPhone, `text()` never settles when the connection breaks halfway or the request is
 * cancelled. Here the signal ends the wait: the caller has to abort it after some time.
 */
export function replyText(response: Response, signal: AbortSignal): Promise<string> {
  return new Promise((resolve, reject) => {
    const giveUp = () => reject(signal.reason ?? new Error('The reply was given up.'));
    if (signal.aborted) return giveUp();
    signal.addEventListener('abort', giveUp);
    response.text().then(resolve, reject);
  });
}
