// Read by zone.js as it loads. It would wrap every `on…` property of every kind of element, which
// costs a tenth of the app's start and serves nobody: events are listened to with addEventListener.
Object.assign(globalThis, { __Zone_disable_on_property: true, __Zone_disable_customElements: true });
