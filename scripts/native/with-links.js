// Expo runs this when it generates the native projects. It declares the web links that open the app, and the apps that
// it may look for.
const { withAndroidManifest } = require('expo/config-plugins');
const { require: requireTypeScript } = require('tsx/cjs/api');

const VIEW = 'android.intent.action.VIEW';
/** Mail, phone, messages, maps and the app store. Android hides the apps for schemes that aren't declared. */
const SCHEMES = ['mailto', 'tel', 'sms', 'geo', 'market'];
/** The identity service's own app. */
const PACKAGES = ['es.auvent.mobile'];

const named = (name) => ({ $: { 'android:name': name } });

const withQueries = (config) =>
  withAndroidManifest(config, (project) => {
    const { manifest } = project.modResults;
    manifest.queries = [
      ...(manifest.queries ?? []),
      {
        package: PACKAGES.map(named),
        intent: SCHEMES.map((scheme) => ({ action: [named(VIEW)], data: [{ $: { 'android:scheme': scheme } }] })),
      },
    ];
    return project;
  });

function withDynamicLinks(config) {
  const { defaultSettings } = requireTypeScript('../../src/platform/settings-table.ts', __filename);
  const host = process.env.EXPO_PUBLIC_DYNAMIC_LINK_DOMAIN || defaultSettings.dynamicLinkDomain;
  const intentFilter = {
    action: 'VIEW',
    autoVerify: true,
    data: [{ scheme: 'https', host }],
    category: ['BROWSABLE', 'DEFAULT'],
  };
  return {
    ...config,
    android: { ...config.android, intentFilters: [...(config.android?.intentFilters ?? []), intentFilter] },
    ios: { ...config.ios, associatedDomains: [...(config.ios?.associatedDomains ?? []), `applinks:${host}`] },
  };
}

module.exports = (config) => withQueries(withDynamicLinks(config));
