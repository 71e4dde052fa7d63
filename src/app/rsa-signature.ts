import sha256 from 'node-forge/lib/sha256';
import certificates from 'node-forge/lib/x509';

/** Checks an RS256 signature, whatever algorithm the token itself names. Throws when the key can't be read. */
export function isSignedBy(pem: string, content: string, signature: string): boolean {
  const { certificateFromPem, publicKeyFromPem } = certificates;
  const key = pem.includes('BEGIN CERTIFICATE') ? certificateFromPem(pem).publicKey : publicKeyFromPem(pem);
  return key.verify(sha256.create().update(content).digest().bytes(), signature);
}
