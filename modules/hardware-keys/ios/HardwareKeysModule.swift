import ExpoModulesCore
import Security

/** The modules' common queue stands still while a prompt for a finger or a face is open. */
private let queue = DispatchQueue(label: "HardwareKeys", qos: .userInitiated)

/** P-256 key pairs by tag, made and used in the Secure Enclave. */
public final class HardwareKeysModule: Module {
  public func definition() -> ModuleDefinition {
    Name("HardwareKeys")

    AsyncFunction("generate") { (tag: String) -> String in
      // asking fails while the phone is locked: no new key can be made then, and the old one must stay
      if try existingKey(tag) != nil {
        try deleteKey(tag)
      }
      return try point(of: generateKey(tag))
    }.runOnQueue(queue)

    AsyncFunction("getPublicKey") { (tag: String) -> String in
      return try point(of: privateKey(tag))
    }.runOnQueue(queue)

    AsyncFunction("sign") { (text: String, tag: String) -> String in
      var error: Unmanaged<CFError>?
      let signature = try SecKeyCreateSignature(
        privateKey(tag),
        .ecdsaSignatureMessageX962SHA256,
        Data(text.utf8) as CFData,
        &error
      )
      guard let signature else {
        throw failure(error)
      }
      return (signature as Data).base64EncodedString()
    }.runOnQueue(queue)

    AsyncFunction("deleteKey") { (tag: String) in
      try deleteKey(tag)
    }.runOnQueue(queue)
  }
}

private func query(_ tag: String) -> [CFString: Any] {
  return [
    kSecClass: kSecClassKey,
    kSecAttrKeyClass: kSecAttrKeyClassPrivate,
    kSecAttrApplicationTag: Data(tag.utf8)
  ]
}

private func generateKey(_ tag: String) throws -> SecKey {
  var error: Unmanaged<CFError>?
  var privateAttributes: [CFString: Any] = [
    kSecAttrIsPermanent: true,
    kSecAttrApplicationTag: Data(tag.utf8)
  ]
  var attributes: [CFString: Any] = [
    kSecAttrKeyType: kSecAttrKeyTypeECSECPrimeRandom,
    kSecAttrKeySizeInBits: 256
  ]
  // simulators have no Secure Enclave, and only debug builds make do with that
  #if DEBUG && targetEnvironment(simulator)
  privateAttributes[kSecAttrAccessible] = kSecAttrAccessibleWhenUnlockedThisDeviceOnly
  #else
  let access = SecAccessControlCreateWithFlags(
    nil,
    kSecAttrAccessibleWhenUnlockedThisDeviceOnly,
    .privateKeyUsage,
    &error
  )
  guard let access else {
    throw failure(error)
  }
  privateAttributes[kSecAttrAccessControl] = access
  attributes[kSecAttrTokenID] = kSecAttrTokenIDSecureEnclave
  #endif
  attributes[kSecPrivateKeyAttrs] = privateAttributes
  guard let key = SecKeyCreateRandomKey(attributes as CFDictionary, &error) else {
    throw failure(error)
  }
  return key
}

private func existingKey(_ tag: String) throws -> SecKey? {
  var search = query(tag)
  search[kSecReturnRef] = true
  var item: CFTypeRef?
  let status = SecItemCopyMatching(search as CFDictionary, &item)
  if status == errSecItemNotFound {
    return nil
  }
  guard status == errSecSuccess, let item else {
    throw failure(status)
  }
  return (item as! SecKey)
}

private func privateKey(_ tag: String) throws -> SecKey {
  guard let key = try existingKey(tag) else {
    throw Exception(name: "KeyNotFound", description: "There is no key under this tag", code: "KEY_NOT_FOUND")
  }
  return key
}

private func deleteKey(_ tag: String) throws {
  let status = SecItemDelete(query(tag) as CFDictionary)
  guard status == errSecSuccess || status == errSecItemNotFound else {
    throw failure(status)
  }
}

/** An uncompressed point: a byte that says so, then x and y. */
private func point(of key: SecKey) throws -> String {
  var error: Unmanaged<CFError>?
  guard let publicKey = SecKeyCopyPublicKey(key),
    let point = SecKeyCopyExternalRepresentation(publicKey, &error) else {
    throw failure(error)
  }
  return (point as Data).base64EncodedString()
}

private func failure(_ status: OSStatus) -> Exception {
  let reason = SecCopyErrorMessageString(status, nil) as String? ?? "status \(status)"
  return Exception(name: "KeyStoreFailure", description: reason, code: "KEY_STORE_UNAVAILABLE")
}

private func failure(_ error: Unmanaged<CFError>?) -> Exception {
  let reason = (error?.takeRetainedValue() as Error?)?.localizedDescription ?? "The key can't be used"
  return Exception(name: "KeyStoreFailure", description: reason, code: "KEY_STORE_UNAVAILABLE")
}
