// Mends three faults of the package for Android's web views:
// - Any page could use the camera as soon as the app itself may. With this patch only the product's own pages can.
// - Fields that take a picture (`<input type="file" capture>`) did nothing until the app may use the camera. With this patch
//   the user is asked, and who refuses can choose a file. (react-native-webview 17 does so by itself.)
// - An address loaded by itself when the app hadn't decided about it within 250 ms, as on a busy phone. For the address to
//   which a login returns, that would use up the code that the app needs. With this patch the app has 2 s.
// Every native build for Android runs this, see with-own-pages.js. A second run changes nothing.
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

const chooser = `        return this.mWebView.getThemedReactContext().getNativeModule(RNCWebViewModule.class).startPhotoPickerIntent(filePathCallback, acceptTypes, allowMultiple, fileChooserParams.isCaptureEnabled());
`;

const patchedChooser = `        RNCWebViewModule module = this.mWebView.getThemedReactContext().getNativeModule(RNCWebViewModule.class);
        if (!fileChooserParams.isCaptureEnabled() || mayUseCamera()) {
            return module.startPhotoPickerIntent(filePathCallback, acceptTypes, allowMultiple, fileChooserParams.isCaptureEnabled());
        }
        getPermissionAwareActivity().requestPermissions(new String[] { Manifest.permission.CAMERA }, COMMON_PERMISSION_REQUEST, (requestCode, permissions, grantResults) -> {
            module.startPhotoPickerIntent(filePathCallback, acceptTypes, allowMultiple, mayUseCamera());
            return true;
        });
        return true;
    }

    private boolean mayUseCamera() {
        return ContextCompat.checkSelfPermission(this.mWebView.getThemedReactContext(), Manifest.permission.CAMERA) == PackageManager.PERMISSION_GRANTED;
`;

const patches = [
  [start, patched],
  [chooser, patchedChooser],
];

const patchWebView = (source) =>
  patches.reduce((before, [original, mended]) => {
    if (before.includes(mended)) return before;
    if (before.split(original).length !== 2) throw new Error(`${FILE} has changed: look at its permissions again`);
    return before.replace(original, () => mended);
  }, source);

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
