// Mends two faults of Expo 57 on iPhones, which Expo 58 no longer has. Remove this file and with-ios-patches.js then.
// Every installation of the pods runs this, see with-ios-patches.js. A second run changes nothing.
const { readFileSync, writeFileSync } = require('node:fs');
const { join } = require('node:path');

const patches = [
  {
    // From iOS 27.1 on, this question ends the app. It is about live photos, which the app never asks for.
    file: 'expo-image-picker/ios/MediaHandler.swift',
    from: 'itemProvider.canLoadObject(ofClass: PHLivePhoto.self) && options.mediaTypes.contains(.livePhotos)',
    to: 'options.mediaTypes.contains(.livePhotos) && itemProvider.canLoadObject(ofClass: PHLivePhoto.self)',
  },
  {
    // Two threads at once would change the list of notifications that wait for an answer, which ends the app.
    file: 'expo-notifications/ios/ExpoNotifications/Notifications/Handler/HandlerModule.swift',
    from: 'the request has timed out.")\n      }\n    }\n',
    to: 'the request has timed out.")\n      }\n    }\n    .runOnQueue(.main)\n',
  },
];

function patch(source, { file, from, to }) {
  if (source.includes(to)) return source;
  if (source.split(from).length !== 2) throw new Error(`${file} has changed: look at its patch again`);
  return source.replace(from, () => to);
}

module.exports = { patches, patch };

if (require.main === module) {
  for (const one of patches) {
    const file = join(__dirname, '..', '..', 'node_modules', one.file);
    const source = readFileSync(file, 'utf8');
    const result = patch(source, one);
    if (result !== source) writeFileSync(file, result);
  }
}
