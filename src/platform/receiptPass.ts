import { CryptoDigestAlgorithm, digestStringAsync } from "expo-crypto";

/**
 * The member's pass for the e-receipt service: the document number, then a proof that this app made the pass.
 * It holds letters and digits only, since it travels unencoded in addresses. The real service takes only passes of its
 * own native module: call that one here.
 */
export const getServicePass = async ({ apiKey, dni }: { apiKey: string; dni: string }): Promise<string> =>
  `${dni}x${await digestStringAsync(CryptoDigestAlgorithm.SHA256, `${apiKey}:${dni}`)}`;
