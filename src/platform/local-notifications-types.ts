export type NotificationChannel = {
  id: string;
  name: string;
  lights?: boolean;
  vibration?: boolean;
  sound?: string;
  importance?: 'default' | 'high' | 'low' | 'min';
};

export type LocalNotification = {
  id: string;
  title: string;
  body: string;
  data?: Record<string, string>;
  android?: {
    channelId: string;
    smallIcon?: string;
    color?: string;
    sound?: string;
    groupSummary?: boolean;
    groupId?: string;
    fullScreenAction?: { id: string };
    pressAction?: { id: string };
  };
  ios?: { sound?: string };
};

/** "denied" is the state before the user has decided. After a refusal it is "blocked". */
export type NotificationPermissionStatus = 'denied' | 'granted' | 'blocked' | 'limited' | 'unavailable';

export type NotificationAbility = 'alert' | 'badge' | 'sound';
