/** How the phone projects are made from the built app. */
export default {
  appId: 'app.business.phone',
  appName: 'Business',
  webDir: 'dist/client',
  // The pictures and the socket of a server that speaks plain http, in the company's own network.
  android: { allowMixedContent: true },
  // The server is another address for a phone, which a web page alone couldn't ask.
  plugins: { CapacitorHttp: { enabled: true } },
};
