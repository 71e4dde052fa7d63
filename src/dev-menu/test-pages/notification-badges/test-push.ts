import axios from 'axios';
import { pushServiceUrl } from '@/base/environment';

interface TestPush {
  serverKey: string;
  /** The push token of the receiving device. */
  token: string;
  /** The number on the app's icon. NaN is sent as null. */
  badge: number;
}

/** Calls the push service directly: neither its address nor the key should pass through the app's own API client. */
export async function sendTestPush({ serverKey, token, badge }: TestPush): Promise<void> {
  const message = { to: token, notification: { body: 'test notification', title: 'hello', badge } };
  await axios.post(`${pushServiceUrl}/fcm/send`, message, {
    headers: { Authorization: `key=${serverKey}`, 'Content-Type': 'application/json' },
  });
}
