export interface LinkEvent {
  url: string;
}

export type LinkListener = (event: LinkEvent) => void;
