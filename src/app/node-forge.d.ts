/** The package has no types for single modules. For signatures these two are enough, at half the package's size. */
declare module 'node-forge/lib/x509' {
  import type { pki } from 'node-forge';

  const certificates: {
    certificateFromPem(pem: string): { publicKey: pki.rsa.PublicKey };
    publicKeyFromPem(pem: string): pki.rsa.PublicKey;
  };
  export default certificates;
}

declare module 'node-forge/lib/sha256' {
  import type { md } from 'node-forge';

  const sha256: typeof md.sha256;
  export default sha256;
}
