// Read by zone.js as it loads. It would wrap every `on…` property of every kind of element, which is
// a tenth of the app's start. Without that, Angular sees the changes of handlers that were added
// with addEventListener, but not of those that were set as a property.
Object.assign(globalThis, {
  __Zone_disable_on_property: true,
  __Zone_disable_customElements: true,
});
