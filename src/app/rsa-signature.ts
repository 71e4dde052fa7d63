import sha256 from 'node-forge/lib/sha256';
import certificates from 'node-forge/lib/x509';

/** By the algorithm RS256 alone, whatever a token says of itself. Fails where nothing can be compared. */
export function isSignedBy(pem: string, content: string, signature: string): boolean {
  const { certificateFromPem, publicKeyFromPem } = certificates;
  const key = pem.includes('BEGIN CERTIFICATE') ? certificateFromPem(pem).publicKey : publicKeyFromPem(pem);
  return key.verify(sha256.create().update(content).digest().bytes(), signature);
}
