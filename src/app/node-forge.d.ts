/** The package's own types know it as a whole, which is nearly twice as large as what checks a signature. */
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
