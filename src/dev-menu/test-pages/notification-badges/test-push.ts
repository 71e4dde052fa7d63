import axios from 'axios';
import { pushServiceUrl } from '@/base/environment';

interface TestPush {
  serverKey: string;
  /** Of the device that is to get it. */
  token: string;
  /** For the app's icon; what is no number goes out as null. */
  badge: number;
}

/** Straight to the push service: neither its address nor the key is any business of the product's own client. */
export async function sendTestPush({ serverKey, token, badge }: TestPush): Promise<void> {
  const message = { to: token, notification: { body: 'test notification', title: 'hello', badge } };
  await axios.post(`${pushServiceUrl}/fcm/send`, message, {
    headers: { Authorization: `key=${serverKey}`, 'Content-Type': 'application/json' },
  });
}
