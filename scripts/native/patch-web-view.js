// Lets only the product's own pages use the camera in Android's web views. Without this patch, the web views' package
// allows it to any page as soon as the app itself may use the camera.
// Every native build for Android runs this, see with-own-pages.js. A second run changes nothing.
const { readFileSync, writeFileSync } = require('node:fs');
const { join } = require('node:path');

const FILE = 'react-native-webview/android/src/main/java/com/reactnativecommunity/webview/RNCWebChromeClient.java';
const OWN_PAGES = 'es.kindora.app.OWN_PAGES';

const start = `    @Override
    public void onPermissionRequest(final PermissionRequest request) {
`;

const check = `        if (!isOwnPage(request.getOrigin())) {
            request.deny();
            return;
        }
`;

const rule = `    /** A page of the host that the app's manifest names, or of one below it. A frame counts by its own address. */
    private boolean isOwnPage(Uri origin) {
        android.content.Context context = this.mWebView.getContext().getApplicationContext();
        try {
            android.os.Bundle values = context.getPackageManager()
                    .getApplicationInfo(context.getPackageName(), PackageManager.GET_META_DATA).metaData;
            String own = values == null ? null : values.getString("${OWN_PAGES}");
            String host = origin.getHost();
            return own != null && host != null && (host.equals(own) || host.endsWith("." + own));
        } catch (PackageManager.NameNotFoundException error) {
            return false;
        }
    }

`;

const patched = rule + start + check;

function patchWebView(source) {
  if (source.includes(patched)) return source;
  if (source.split(start).length !== 2) throw new Error(`${FILE} has changed: look at its permission request again`);
  return source.replace(start, () => patched);
}

module.exports = { OWN_PAGES, FILE, patchWebView };

if (require.main === module) {
  const file = join(__dirname, '..', '..', 'node_modules', FILE);
  const source = readFileSync(file, 'utf8');
  const result = patchWebView(source);
  if (result !== source) writeFileSync(file, result);
}
