/** What the app must show before the desk listens to it. */
export const supportDeskAccount = {
  ZENDESK_KEY: "Qh7TzR2nKd8VwXe4LsJ3pYc6MfGa9BuN",
  ZENDESK_LOG_ID: "0232522608565",
  ZENDESK_JWT_APP_ID: "b3a0e9d1c8f2a7b6e0d4c3f9a8b1e2d7c6f0a5b4e3d2c1f8",
  ZENDESK_JWT_CLIENT_ID: "e1c3a5b7d9f0e2c4a6b8",
  ZENDESK_ANONYMOUS_APP_ID: "9c1e3b5d7f2a4c6e8b0d1f3a5c7e9b2d4f6a8c0e1b3d5f79",
  ZENDESK_ANONYMOUS_CLIENT_ID: "3d5f7b9e1c0a2e4c6f8d"
};
