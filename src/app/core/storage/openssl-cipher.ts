import { cbc } from '@noble/ciphers/aes.js';
import { md5 } from '@noble/hashes/legacy.js';
import { concatBytes, randomBytes, utf8ToBytes } from '@noble/hashes/utils.js';

const marker = utf8ToBytes('Salted__');

/** Key and vector as the OpenSSL command line derives them: MD5, one iteration. */
function deriveKey(passphrase: string, salt: Uint8Array) {
  const secret = utf8ToBytes(passphrase);
  let block = new Uint8Array();
  let derived = new Uint8Array();
  while (derived.length < 48) {
    block = new Uint8Array(md5(concatBytes(block, secret, salt)));
    derived = new Uint8Array(concatBytes(derived, block));
  }
  return { key: derived.slice(0, 32), vector: derived.slice(32, 48) };
}

/** Encrypts into the salted Base64 text that `openssl enc -aes-256-cbc -md md5 -a` writes. */
export function encryptText(text: string, passphrase: string): string {
  const salt = randomBytes(8);
  const { key, vector } = deriveKey(passphrase, salt);
  const bytes = concatBytes(marker, salt, cbc(key, vector).encrypt(utf8ToBytes(text)));
  return btoa(Array.from(bytes, (byte) => String.fromCharCode(byte)).join(''));
}

/** Throws when the text was written under another passphrase, or is damaged. */
export function decryptText(base64: string, passphrase: string): string {
  const bytes = Uint8Array.from(atob(base64), (character) => character.charCodeAt(0));
  const { key, vector } = deriveKey(passphrase, bytes.slice(8, 16));
  const plain = cbc(key, vector).decrypt(bytes.slice(16));
  return new TextDecoder('utf-8', { fatal: true }).decode(plain);
}
