package it.zelvo.hardwarekeys

import android.content.pm.ApplicationInfo
import android.os.Build
import android.security.keystore.KeyGenParameterSpec
import android.security.keystore.KeyInfo
import android.security.keystore.KeyProperties
import android.util.Base64
import expo.modules.kotlin.exception.CodedException
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import java.security.KeyFactory
import java.security.KeyPairGenerator
import java.security.KeyStore
import java.security.PrivateKey
import java.security.ProviderException
import java.security.PublicKey
import java.security.Signature
import java.security.spec.ECGenParameterSpec
import java.util.concurrent.Executors
import kotlinx.coroutines.CoroutineScope
import kotlinx.coroutines.asCoroutineDispatcher

private const val KEY_STORE = "AndroidKeyStore"

/** An uncompressed point of P-256 ends the encoded key: a byte that says so, then x and y. */
private const val POINT_BYTES = 65

/** The modules' common queue also hands over what the network answers, and a StrongBox may take seconds. */
private val queue = CoroutineScope(Executors.newSingleThreadExecutor().asCoroutineDispatcher())

/** P-256 key pairs by tag, made and used in the StrongBox or the trusted execution environment. */
class HardwareKeysModule : Module() {
  private val keyStore by lazy { KeyStore.getInstance(KEY_STORE).apply { load(null) } }

  override fun definition() = ModuleDefinition {
    Name("HardwareKeys")

    AsyncFunction("generate") { tag: String ->
      pointOf(generate(tag, null))
    }.runOnQueue(queue)

    // only a key that is being made can be attested
    AsyncFunction("generateAttested") { tag: String, challenge: String ->
      generate(tag, challenge.toByteArray())
      keyStore.getCertificateChain(tag).map { toBase64(it.encoded) }
    }.runOnQueue(queue)

    AsyncFunction("getPublicKey") { tag: String ->
      // a certificate is also missing while the key store can't tell
      privateKey(tag)
      pointOf(keyStore.getCertificate(tag).publicKey)
    }.runOnQueue(queue)

    AsyncFunction("sign") { text: String, tag: String ->
      val signature = Signature.getInstance("SHA256withECDSA")
      signature.initSign(privateKey(tag))
      signature.update(text.toByteArray())
      toBase64(signature.sign())
    }.runOnQueue(queue)

    // fails while the key store can't tell, which by `containsAlias` looks as if there were none
    AsyncFunction("hasKey") { tag: String ->
      keyStore.getKey(tag, null) != null
    }.runOnQueue(queue)

    AsyncFunction("deleteKey") { tag: String ->
      keyStore.deleteEntry(tag)
    }.runOnQueue(queue)

    AsyncFunction("isStrongboxBacked") { tag: String ->
      val info = infoOf(privateKey(tag))
      if (Build.VERSION.SDK_INT < Build.VERSION_CODES.S) {
        throw CodedException("NOT_SUPPORTED", "This version of Android doesn't tell where a key is", null)
      }
      info.securityLevel == KeyProperties.SECURITY_LEVEL_STRONGBOX
    }.runOnQueue(queue)
  }

  private fun generate(tag: String, challenge: ByteArray?): PublicKey {
    val publicKey = try {
      generate(tag, challenge, isInStrongbox = true)
    } catch (_: ProviderException) {
      // most phones have no StrongBox, and some have one that can't do this
      generate(tag, challenge, isInStrongbox = false)
    }
    if (!isInHardware(privateKey(tag)) && !isDebuggable()) {
      keyStore.deleteEntry(tag)
      throw CodedException("KEY_STORE_UNAVAILABLE", "This phone has no secure hardware for keys", null)
    }
    return publicKey
  }

  private fun generate(tag: String, challenge: ByteArray?, isInStrongbox: Boolean): PublicKey {
    val spec = KeyGenParameterSpec.Builder(tag, KeyProperties.PURPOSE_SIGN)
      .setAlgorithmParameterSpec(ECGenParameterSpec("secp256r1"))
      .setDigests(KeyProperties.DIGEST_SHA256)
    if (challenge != null) {
      spec.setAttestationChallenge(challenge)
    }
    if (isInStrongbox && Build.VERSION.SDK_INT >= Build.VERSION_CODES.P) {
      spec.setIsStrongBoxBacked(true)
    }
    // before Android 15 such keys are lost when the citizen removes the screen lock
    if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.VANILLA_ICE_CREAM) {
      spec.setUnlockedDeviceRequired(true)
    }
    val generator = KeyPairGenerator.getInstance(KeyProperties.KEY_ALGORITHM_EC, KEY_STORE)
    generator.initialize(spec.build())
    return generator.generateKeyPair().public
  }

  private fun privateKey(tag: String) = keyStore.getKey(tag, null) as? PrivateKey ?: throw notFound()

  private fun infoOf(key: PrivateKey): KeyInfo =
    KeyFactory.getInstance(key.algorithm, KEY_STORE).getKeySpec(key, KeyInfo::class.java)

  @Suppress("DEPRECATION") // what takes its place is missing before Android 12
  private fun isInHardware(key: PrivateKey) = infoOf(key).isInsideSecureHardware

  /** Emulators keep keys in software, and only builds that a debugger may enter make do with that. */
  private fun isDebuggable(): Boolean {
    val flags = appContext.reactContext?.applicationInfo?.flags ?: 0
    return flags and ApplicationInfo.FLAG_DEBUGGABLE != 0
  }

  private fun notFound() = CodedException("KEY_NOT_FOUND", "There is no key under this tag", null)

  private fun pointOf(key: PublicKey) = toBase64(key.encoded.takeLast(POINT_BYTES).toByteArray())

  private fun toBase64(bytes: ByteArray): String = Base64.encodeToString(bytes, Base64.NO_WRAP)
}
