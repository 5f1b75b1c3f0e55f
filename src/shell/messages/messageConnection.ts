import { messageApi } from '@/frame/api/messages/calls';
import { buildMessageDevicePayload, getOrCreateMessageDeviceId } from '@/frame/api/messages/device';
import { firstPresent } from '@/frame/firstPresent';
import { positiveId } from '@/frame/positiveId';
import { normalizeApiBaseUrl } from '@/frame/restClient';
import { getPushTokenSafely, type PushToken } from '@/platform/notifications';
import { openSocket, type Socket } from '@/platform/socket';

/** How long the registration waits for the push platform, which may be asking the person for permission. */
const pushPatienceMs = 3000;
const retryDelaysMs = [5000, 10_000, 15_000];
/** The server sends a change and the new counts one after the other. */
const togetherMs = 100;

const changes = ['message.unread_count', 'message.read', 'message.read_all', 'message.deleted', 'message.cleared_read'];

type Options = {
  apiBaseUrl: string;
  token: string;
  /** The person's messages have changed, or may have while nobody listened. */
  onChange: () => void;
  /** The connection is open: from here on no change is missed. */
  onConnect: () => void;
};

/** Registers this device with the message service and listens to it, again after each failure, until it is stopped. */
export function connectMessages({ apiBaseUrl, token, onChange, onConnect }: Options): () => void {
  const address = `${normalizeApiBaseUrl(apiBaseUrl).replace(/\/api$/, '')}/staff`;
  let pushToken: PushToken | undefined;
  let socket: Socket | undefined;
  let startTimer: ReturnType<typeof setTimeout> | undefined;
  let changeTimer: ReturnType<typeof setTimeout> | undefined;
  let failures = 0;
  let hasListened = false;
  /** Each start makes the ones before obsolete, however far they are. */
  let newestStart = 0;

  const close = () => {
    newestStart += 1;
    clearTimeout(startTimer);
    socket?.removeAllListeners().close();
    socket = undefined;
  };

  const startLater = () => {
    close();
    startTimer = setTimeout(start, retryDelaysMs[Math.min(failures, retryDelaysMs.length - 1)]);
    failures += 1;
  };

  async function start() {
    close();
    const current = newestStart;
    try {
      const deviceId = await getOrCreateMessageDeviceId();
      if (current !== newestStart) return;
      await messageApi.registerDevice(buildMessageDevicePayload(deviceId, pushToken));
      if (current !== newestStart) return;
      const opened = await openSocket(address, { deviceId, token });
      if (current !== newestStart) return void opened.close();
      socket = opened;
      listen(opened, deviceId);
    } catch {
      if (current === newestStart) startLater();
    }
  }

  function listen(opened: Socket, deviceId: string) {
    const tellChange = () => {
      changeTimer ??= setTimeout(() => {
        changeTimer = undefined;
        onChange();
      }, togetherMs);
    };
    opened.on('connect', () => {
      failures = 0;
      if (hasListened) tellChange();
      hasListened = true;
      onConnect();
    });
    // After any other end the library connects again by itself.
    opened.on('disconnect', (reason) => reason === 'io server disconnect' && startLater());
    opened.on('connect_error', () => opened.active || startLater());
    opened.on('message.new', (message: Record<string, unknown> | undefined) => {
      const id = positiveId({ id: firstPresent(message ?? {}, 'inboxId', 'id') });
      if (id) messageApi.ackDelivered(id, deviceId).catch(() => undefined);
      tellChange();
    });
    for (const change of changes) opened.on(change, tellChange);
  }

  let stopped = false;
  startTimer = setTimeout(start, pushPatienceMs);
  void getPushTokenSafely().then((given) => {
    pushToken = given;
    const isAwaited = newestStart === 0;
    if (!stopped && (given || isAwaited)) void start();
  });
  return () => {
    stopped = true;
    clearTimeout(changeTimer);
    close();
  };
}
