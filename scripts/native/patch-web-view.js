// Every native build for Android runs this, see with-own-pages.js. It does nothing the second time. The web views' package
// lets any page use the camera as soon as the app itself may; with this only the product's own pages get it. And it loads an
// address that the app hasn't decided on within 250 ms. A phone that is busy or shows another app needs longer, and the page
// to which a login returns would use up the code that the app needs.
const { readFileSync, writeFileSync } = require('node:fs');
const { join } = require('node:path');

const FOLDER = 'react-native-webview/android/src/main/java/com/reactnativecommunity/webview';
const FILE = `${FOLDER}/RNCWebChromeClient.java`;
const CLIENT = `${FOLDER}/RNCWebViewClient.java`;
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

const LONGEST_DECISION = /(?<=SHOULD_OVERRIDE_URL_LOADING_TIMEOUT = )\d+/;

function patchClient(source) {
  if (!LONGEST_DECISION.test(source)) throw new Error(`${CLIENT} has changed: look at its decisions about loads again`);
  return source.replace(LONGEST_DECISION, '2000');
}

module.exports = { OWN_PAGES, FILE, CLIENT, patchWebView, patchClient };

if (require.main === module) {
  for (const [name, patch] of [
    [FILE, patchWebView],
    [CLIENT, patchClient],
  ]) {
    const file = join(__dirname, '..', '..', 'node_modules', name);
    const source = readFileSync(file, 'utf8');
    const result = patch(source);
    if (result !== source) writeFileSync(file, result);
  }
}
