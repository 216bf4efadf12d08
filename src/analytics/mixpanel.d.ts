declare module "mixpanel-react-native/javascript/mixpanel-network" {
  export const MixpanelNetwork: {
    sendRequest(request: {
      readonly endpoint: string;
      readonly retryCount?: number;
    }): Promise<unknown>;
  };
}

declare module "mixpanel-react-native/javascript/mixpanel-persistent" {
  export class MixpanelPersistent {
    static getInstance(storage: object): MixpanelPersistent;
    loadQueue(token: string, type: string): Promise<Array<unknown>>;
    saveQueue(token: string, type: string, queue: Array<unknown>): Promise<void>;
  }
}

declare module "mixpanel-react-native/javascript/mixpanel-queue" {
  export const MixpanelQueueManager: {
    initialize(token: string, type: string): Promise<void>;
  };
}
