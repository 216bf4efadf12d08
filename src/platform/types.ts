/**
 * What the app asks of the phone. Every service is a module of this folder that exports one constant
 * of the type given here: `clipboard.native.ts` reaches the real phone, `clipboard.ts` the simulated one.
 */

export type OS = "android" | "ios";
export type Unsubscribe = () => void;

/** `platform/os` → `os` */
export interface OsService {
  /** "android" or "ios", also in the browser */
  readonly name: OS;
  readonly isAndroid: boolean;
  readonly isIos: boolean;
  readonly isTablet: boolean;
}

/** `platform/http` → `httpFetch`: a cancelled request fails with "aborted" in its text, a failed connection with the name "Network request failed" */
export type HttpFetch = typeof fetch;

export interface HttpClientRequest {
  readonly verb: "get" | "post";
  readonly url: string;
  readonly headers?: Readonly<Record<string, string>>;
  /** a form's fields, as a browser writes them */
  readonly body?: string;
  /** without it, a redirect is the answer */
  readonly followRedirects?: boolean;
  readonly timeoutMilliseconds?: number;
}
export type HttpClientResponse = {
  /** their names in lower case; "location" as it came */
  readonly headers: Readonly<Record<string, string>>;
} & (
  | { readonly type: "success"; readonly status: number; readonly body: string }
  | {
      readonly type: "failure";
      /** 401, or 0 where no answer came */
      readonly code: number;
      /** "Cancelled", "Timeout", or what went wrong */
      readonly message: string;
    }
);

/** `platform/httpClient` → `httpClient`: asks other bodies' sites, with cookies of its own, which no web view shares */
export interface HttpClient {
  /** never rejects */
  request(request: HttpClientRequest): Promise<HttpClientResponse>;
  cancelAll(): void;
  /** `origin`: the only site that gets it */
  setCookie(origin: string, path: string, name: string, value: string): Promise<void>;
  clearCookies(): void;
}

/** `platform/timers` → `backgroundTimer`: keeps counting while the app is in the background */
export interface BackgroundTimer {
  setTimeout(callback: () => void, ms: number): number;
  clearTimeout(id: number): void;
  setInterval(callback: () => void, ms: number): number;
  clearInterval(id: number): void;
}

/** `platform/keyValueStore` → `keyValueStore`: plain storage; removing a missing key succeeds */
export interface KeyValueStore {
  getItem(key: string): Promise<string | null>;
  setItem(key: string, value: string): Promise<void>;
  removeItem(key: string): Promise<void>;
  multiRemove(keys: ReadonlyArray<string>): Promise<void>;
  getAllKeys(): Promise<ReadonlyArray<string>>;
  clear(): Promise<void>;
}

export interface Credentials {
  account: string;
  password: string;
}

/** `platform/secureStorage` → `secureStorage`: passwords by service, which never leave this phone and can be read while it is unlocked; some failures have a `code` */
export interface SecureStorage {
  read(service?: string): Promise<Credentials | undefined>;
  store(account: string, password: string, service?: string): Promise<void>;
  remove(service?: string): Promise<void>;
  /** Android: gives up all entries together with the key that can't read them any more, and takes new ones again */
  renew(): Promise<void>;
}

export type PublicKey =
  | { kty: "EC"; crv: string; x: string; y: string; [member: string]: unknown }
  | { kty: "RSA"; n: string; e: string; [member: string]: unknown };

/** `platform/keyStore` → `keyStore`: P-256 key pairs by tag, made and used in the phone's secure hardware, which the private half never leaves */
export interface KeyStore {
  /** takes the place of the pair under this tag; fails where the phone has no secure hardware */
  generate(tag: string): Promise<PublicKey>;
  /** a missing pair fails with the code "KEY_NOT_FOUND", as it does for a signature */
  getPublicKey(tag: string): Promise<PublicKey>;
  /** signature of the text's UTF-8 bytes, r and s side by side (64 bytes), as Base64 */
  sign(text: string, tag: string): Promise<string>;
  /** a missing pair counts as deleted */
  deleteKey(tag: string): Promise<void>;
  /** Android only */
  isKeyStrongboxBacked(tag: string): Promise<boolean>;
}

/** `platform/appIntegrity` → `appIntegrity`: the phone's word that this app, on this phone, is genuine. What a system doesn't know fails with "PLATFORM_NOT_SUPPORTED" */
export interface AppIntegrity {
  /** iOS: the identifier of a new key that only this service can use */
  generateHardwareKey(): Promise<string>;
  /** iOS */
  isAttestationServiceAvailable(): Promise<boolean>;
  /** that the key is held by secure hardware; iOS: the identifier of a hardware key, Android: the tag of a pair of the key store, which is made anew for it */
  getAttestation(challenge: string, key: string): Promise<string>;
  /** iOS: an assertion over the text; a key that is gone fails with the code "KEY_NOT_FOUND" */
  generateHardwareSignatureWithAssertion(clientData: string, keyId: string): Promise<string>;
  /** both as Base64 */
  decodeAssertion(assertion: string): Promise<{ signature: string; authenticatorData: string }>;
  /** Android */
  isPlayServicesAvailable(): Promise<boolean>;
  /** Android: before tokens can be requested */
  prepareIntegrityToken(cloudProjectNumber: string): Promise<void>;
  /** Android; fails with the code "NOT_PREPARED", also once the preparation has expired */
  requestIntegrityToken(requestHash: string): Promise<string>;
}

export type BiometricSensor = "TOUCH_ID" | "FACE_ID" | "BIOMETRICS";
/** "NotAllowed": the citizen has refused Face ID to the app, and only the phone's settings change that */
export type SensorFailure = "NotEnrolled" | "NotSupported" | "NotAllowed";

export interface BiometricTexts {
  readonly title: string;
  /** what an iPhone shows in the title's place, if there is one */
  readonly description?: string;
  readonly cancelLabel: string;
}

/** `platform/biometrics` → `biometrics` */
export interface Biometrics {
  /** Android's weak sensors, such as a plain camera, don't count */
  sensor(): Promise<{ type: BiometricSensor } | { failure: SensorFailure }>;
  /** from now on those who are enrolled may be recognised. Android asks for one of them, and Face ID for its permission */
  permit(prompt: BiometricTexts): Promise<void>;
  /** resolves when one of them was recognised; rejects with an error whose `name` is "DeviceLocked", "DeviceLockedPermanent", "UserCancel", "AuthenticationFailed", "FingerprintScannerNotAvailable" …, or "PermissionLost" when the phone has learned of others since, or none were permitted */
  authenticate(prompt: BiometricTexts): Promise<void>;
  isScreenLockSet(): Promise<boolean>;
}

export type PermissionStatus = "granted" | "denied" | "never_ask_again";
export interface PermissionRationale {
  title: string;
  message: string;
  buttonPositive: string;
}

/** `platform/permissions` → `permissions`: run-time permissions by the platform's name, Android only */
export interface Permissions {
  check(name: string): Promise<boolean>;
  request(name: string, rationale?: PermissionRationale): Promise<PermissionStatus>;
}

/** "not-determined": the citizen can still be asked */
export type CameraPermissionStatus = "granted" | "not-determined" | "denied" | "restricted";

/** `platform/camera` → `camera`; what it sees is drawn and read by `platform/CameraView` */
export interface CameraService {
  permissionStatus(): CameraPermissionStatus;
  requestPermission(): Promise<CameraPermissionStatus>;
}

/** what the citizen chose, as Base64; without it the file is of another kind */
export interface ChosenFile {
  base64?: string;
}
/** `platform/filePickers` → `filePickers`: the system's own; they need no permission, give nothing when the citizen cancels, and reject what can't be read */
export interface FilePickers {
  /** of the photo library */
  choosePhoto(): Promise<ChosenFile | undefined>;
  choosePdf(): Promise<ChosenFile | undefined>;
}

export interface PictureCodes {
  /** one for the whole picture; "QRCode" also when it holds none */
  type: "QRCode" | "DataMatrix";
  texts: ReadonlyArray<string>;
}
export interface PdfPictures {
  readonly pageCount: number;
  /** Base64; pages count from 1 */
  picture(page: number): Promise<string>;
  close(): void;
}

/** `platform/pictureReader` → `pictureReader`: takes and gives Base64, so that no file is left behind. Phones need its `PictureReaderHost` on the screen meanwhile */
export interface PictureReader {
  detectCodes(picture: string): Promise<PictureCodes>;
  openPdf(document: string): Promise<PdfPictures>;
}

/** `platform/photoLibrary` → `photoLibrary` */
export interface PhotoLibrary {
  /** copies the file, and gives the photo's new address; `album` has a meaning on iOS only */
  save(uri: string, album?: string): Promise<string>;
}

/** `platform/viewCapture` → `viewCapture` */
export interface ViewCapture {
  /**
   * A PNG of all that the view holds, also beyond the screen's edge. Gives the path of a temporary file, alone in
   * its folder, which the caller removes. `view`: a React Native view reference; `width`: of the picture, in points
   */
  capture(view: unknown, width?: number): Promise<string>;
}

/** `platform/share` → `shareSheet`: a cancelled share rejects only with `failOnCancel`, and only where the phone tells: Android doesn't, nor does iOS about a file */
export interface ShareSheet {
  open(content: {
    /** a page's address, or "file://" and a path */
    url?: string;
    message?: string;
    title?: string;
    type?: string;
    failOnCancel?: boolean;
  }): Promise<{ success: boolean; message: string }>;
  /** iOS: the system's menu for a document */
  presentDocumentMenu(path: string): Promise<void>;
  /** Android: fails when there is no app for this kind of file */
  openInOtherApp(path: string, mimeType: string): Promise<void>;
  /** Android: copies a file to the phone's Download folder */
  copyToDownloads(path: string, name: string, mimeType: string): Promise<void>;
}

export interface PushNotification {
  /** as it came: what the sender put in isn't checked */
  payload: unknown;
  /** whether the app was on screen when it came, and hasn't left it since */
  foreground: boolean;
  /** whether the citizen tapped it */
  userInteraction: boolean;
}

/** `platform/push` → `push` */
export interface PushService {
  /** tokens, and notifications that arrive or are tapped, the one that started the app included */
  configure(handlers: {
    onRegister(token: string): void;
    onNotification(notification: PushNotification): void;
  }): void;
  createChannel(channel: { id: string; name: string }): void;
  checkPermission(): Promise<boolean>;
  requestPermission(): Promise<boolean>;
  cancelAllLocalNotifications(): void;
  /** takes away what stands in the phone's list of notifications */
  dismissAll(): void;
  openSettings(): void;
}

export type AppStateStatus = "active" | "background" | "inactive";

/** `platform/appState` → `appState` */
export interface AppStateService {
  current(): AppStateStatus;
  onChange(listener: (state: AppStateStatus) => void): Unsubscribe;
}

/** `platform/device` → `device` */
export interface DeviceService {
  readonly id: string;
  readonly model: string;
  readonly osVersion: string;
  /** Android */
  readonly apiLevel: number;
  /** ordered languages, such as "it-IT" */
  readonly languages: ReadonlyArray<string>;
  /** the app's version name, such as "3.0.0.4" */
  readonly appVersion: string;
  /** the version name and the build number */
  readonly readableVersion: string;
  readonly buildNumber: string;
  fontScale(): number;
  freeDiskStorage(): Promise<number>;
}

/** `platform/colorScheme` → `colorScheme` */
export interface ColorSchemeService {
  /** the system's own theme; nothing when it has no preference */
  current(): "light" | "dark" | undefined;
}

/** `platform/screenReader` → `screenReader` */
export interface ScreenReader {
  isEnabled(): Promise<boolean>;
  onChange(listener: (enabled: boolean) => void): Unsubscribe;
  /** a React Native view reference */
  focus(view: unknown): void;
  /**
   * A page has come to the front, or back there: leads to where it begins as soon as it stands still, but takes
   * nobody from a field. The returned function calls it off.
   */
  lead(place: { readonly current: unknown }, isBack: boolean, onArrival?: () => void): Unsubscribe;
  announce(text: string, options?: { queue?: boolean }): void;
}

/** `platform/keypad` → `keypad`: a connected keyboard, for keys that the app draws itself */
export interface Keypad {
  /** `keys`: a React Native view reference; told of digits and of "Backspace" while it is in reach */
  onKey(keys: unknown, handler: (key: number | "Backspace") => void): Unsubscribe;
}

export interface AlertButton {
  text: string;
  style?: "default" | "cancel" | "destructive";
  /** iOS stresses this one, and without any the one that cancels */
  isPreferred?: boolean;
  onPress?: () => void;
}

/** `platform/alert` → `alert`: the system's own dialog */
export interface AlertService {
  show(
    title: string,
    message?: string,
    buttons?: ReadonlyArray<AlertButton>,
    options?: {
      cancelable?: boolean;
      onDismiss?: () => void;
      /** asks for nothing that the unlock code guards, and so counts before it too */
      isForAnyone?: boolean;
      /** names a question that may be asked anew before its answer: only the last one counts */
      id?: string;
    }
  ): void;
}

/** `platform/backButton` → `backButton`: Android's back control; the newest handler that answers true consumes the press, which else leaves the app */
export interface BackButton {
  onPress(handler: () => boolean): Unsubscribe;
  /** the same without the control: for a window of its own, and for an iPhone's reader, which has a gesture instead */
  press(): void;
}

/** `platform/uncaughtErrors` → `uncaughtErrors` */
export interface UncaughtErrors {
  onScriptError(handler: (error: unknown, isFatal: boolean) => void): void;
  onNativeError(handler: (message: string) => void): void;
}

/** `platform/random` → `random` */
export interface RandomService {
  bytes(length: number): Uint8Array;
  uuid(): string;
}

/** `platform/links` → `links` */
export interface Links {
  /** the address that started the app */
  initialUrl(): Promise<string | null>;
  onUrl(listener: (url: string) => void): Unsubscribe;
  canOpen(url: string): Promise<boolean>;
  /** rejects when nothing on the phone opens the address */
  open(url: string): Promise<void>;
  openAppSettings(): Promise<void>;
}

/** `platform/network` → `network` */
export interface NetworkService {
  /** undefined, or a rejection: the phone can't tell */
  isConnected(): Promise<boolean | undefined>;
  /** each time that a lost connection is back */
  onReconnect(listener: () => void): Unsubscribe;
}

/** `platform/splash` → `splash`: the picture that the system shows while the app starts */
export interface SplashScreen {
  /** before the first screen is drawn, or the picture goes by itself */
  keep(): void;
  hide(): void;
}

/** `platform/secureWindow` → `secureWindow`: keeps the screen out of captures and the app switcher; repeats do nothing */
export interface SecureWindow {
  /**
   * From now on the app switcher never shows what the app did, nor does the app itself after a while away, until the
   * unlock code is asked for. Captures stay allowed.
   */
  coverWhenLeft(): void;
  /** Android */
  activate(): void;
  deactivate(): void;
}

/** `platform/brightness` → `brightness`: 0 to 1 */
export interface Brightness {
  /** for `restore` */
  get(): Promise<number>;
  set(value: number): Promise<void>;
  /** Android follows the phone's own level again; iOS, which has only the one, goes back to `former`. */
  restore(former: number): Promise<void>;
}

/** `platform/display` → `display` */
export interface Display {
  /** The phone doesn't turn it off by itself, and so isn't locked, until the work has ended. */
  keepOnDuring<T>(work: () => Promise<T>): Promise<T>;
}

/** `platform/clipboard` → `clipboard` */
export interface Clipboard {
  setText(text: string): void;
}

/** in the Lottie format */
export interface AnimationDocument {
  readonly v: string;
  /** frames in a second */
  readonly fr: number;
  readonly ip: number;
  readonly op: number;
  readonly w: number;
  readonly h: number;
  readonly nm: string;
  readonly meta: Readonly<Record<string, string>>;
  readonly assets: Array<unknown>;
  readonly layers: Array<unknown>;
  readonly markers: Array<unknown>;
}

/** `platform/AnimationPlayer` → `AnimationPlayer`: another document is played from its start */
export interface AnimationPlayerProps {
  document: AnimationDocument;
  size: number;
  autoplay?: boolean;
  loop?: boolean;
}

/** `platform/haptics` → `haptics` */
export interface Haptics {
  trigger(
    kind:
      | "selection"
      | "impactLight"
      | "impactMedium"
      | "impactHeavy"
      | "rigid"
      | "soft"
      | "notificationSuccess"
      | "notificationWarning"
      | "notificationError"
  ): void;
  vibrate(ms: number): void;
}

export interface Download {
  status: number;
  headers: Record<string, string>;
  path: string;
}

/** What is read in pieces: a large file whole, as text, would take several times its size of memory. */
export interface PiecewiseFile {
  readonly size: number;
  /** Base64 of the bytes from `begin` up to `end` */
  read(begin: number, end: number): Promise<string>;
}

/** `platform/files` → `files`: paths without "file://" */
export interface Files {
  /** the system may empty it */
  readonly cachesDirectory: string;
  readonly documentsDirectory: string;
  exists(path: string): Promise<boolean>;
  /** recursive; a missing path succeeds */
  remove(path: string): Promise<void>;
  move(from: string, to: string): Promise<void>;
  writeText(path: string, text: string): Promise<void>;
  readText(path: string): Promise<string>;
  readBytes(path: string): Promise<Uint8Array<ArrayBuffer>>;
  readBase64(path: string): Promise<string>;
  openPieces(path: string): Promise<PiecewiseFile>;
  writeBase64(path: string, base64: string): Promise<void>;
  /** creates the folders of `path`; the body is written whatever the status */
  download(request: {
    url: string;
    headers: Record<string, string>;
    path: string;
    /** how long nothing may come */
    timeout: number;
    /** for each piece that comes */
    onProgress?: () => void;
    signal?: AbortSignal;
  }): Promise<Download>;
}

export type CardReaderEvent =
  | "ON_TAG_DISCOVERED"
  | "ON_TAG_DISCOVERED_NOT_CIE"
  | "TAG_ERROR_NFC_NOT_SUPPORTED"
  | "Function not supported"
  | "AUTHENTICATION_ERROR"
  | "ON_NO_INTERNET_CONNECTION"
  | "EXTENDED_APDU_NOT_SUPPORTED"
  | "Transmission Error"
  | "ON_TAG_LOST"
  | "PIN Locked"
  | "ON_CARD_PIN_LOCKED"
  | "ON_PIN_ERROR"
  | "CERTIFICATE_EXPIRED"
  | "CERTIFICATE_REVOKED";

/** `platform/cardReader` → `cardReader`: reads the electronic identity card held to the phone */
export interface CardReader {
  isNFCEnabled(): Promise<boolean>;
  isCIEAuthenticationSupported(): Promise<boolean>;
  hasApiLevelSupport(): Promise<boolean>;
  hasNFCFeature(): Promise<boolean>;
  /** `texts`: what the iOS reading sheet says */
  start(texts?: Record<string, string>): Promise<void>;
  startListeningNFC(): Promise<void>;
  stopListeningNFC(): Promise<void>;
  setPin(pin: string): Promise<void>;
  setAuthenticationUrl(url: string): void;
  /** null: the card issuer's own identity provider */
  setCustomIdpUrl(url: string | null): void;
  enableLog(enabled: boolean): void;
  onSuccess(listener: (url: string) => void): void;
  onError(listener: (error: Error) => void): void;
  onEvent(listener: (event: { event: CardReaderEvent; attemptsLeft: number }) => void): void;
  removeAllListeners(): void;
  openNFCSettings(): Promise<void>;
}

/** a failed step of a login carries where it stood */
export type LoginError = Error & {
  userInfo?: { statusCode?: number; error?: string; url?: string };
};

/** "NOT_INSTALLED": the phone has no such app */
export type CieIdAnswer = { id: "ERROR"; code?: string } | { id: "URL"; url: string };

/** `platform/loginSession` → `loginSession` */
export interface LoginSession {
  /**
   * the system's browser session: resolves with the address that it returned to, and rejects with `userInfo.error` "NativeAuthSessionClosed" when the citizen closed it.
   * `isLateLinkWanted`: on Android another app may still lead back after that: this waits until the next page opens.
   * `isLinkDoubtful`: a link that reaches an iPhone's app by way of another one may be another page's: this closes, and
   * rejects with the link as `userInfo.url`
   */
  open(
    url: string,
    callbackScheme: string,
    options?: { readonly isLateLinkWanted?: boolean; readonly isLinkDoubtful?: boolean }
  ): Promise<string>;
  /** the same browser for a page that leads nowhere: it stays until the citizen closes it, or another is opened */
  browse(url: string): void;
  /** closes a page that has led back to the app, which Android leaves open */
  endPage(): void;
  /** an iPhone's page lies over the app: one that leads nowhere gives way to what opens beneath it */
  giveWay(): void;
  /** tells whether an iPhone's page lies over the app, whenever that changes */
  onPageOver(listener: (isOpen: boolean) => void): Unsubscribe;
  /** whether the phone has such a browser */
  canBrowse(): Promise<boolean>;
  /** follows redirects until one carries the query key; resolves with every address on the way */
  getRedirects(
    url: string,
    headers: Record<string, string>,
    untilQueryKey: string
  ): Promise<ReadonlyArray<string>>;
  /** whether it is worth a try: iPhones tell only when they open it */
  isCieIdAvailable(isUat: boolean): boolean;
  openCieIdApp(url: string, callback: (answer: CieIdAnswer) => void, isUat: boolean): void;
  /** forgets all that sites have kept in the app, cookies and other data */
  clearCookies(): Promise<void>;
}

export interface DeviceCalendar {
  id: string;
  title: string;
  source: string;
  allowsModifications: boolean;
}
export interface CalendarEvent {
  id: string;
  title: string;
  startDate: string;
  endDate: string;
}

/** `platform/calendar` → `calendar` */
export interface CalendarService {
  /** "denied": the phone won't ask again */
  checkPermission(): Promise<"authorized" | "denied" | "restricted" | "undetermined">;
  requestPermission(): Promise<"authorized" | "denied" | "restricted" | "undetermined">;
  calendars(): Promise<ReadonlyArray<DeviceCalendar>>;
  findEvent(id: string): Promise<CalendarEvent | undefined>;
  /** of all calendars */
  eventsBetween(start: Date, end: Date): Promise<ReadonlyArray<CalendarEvent>>;
  saveEvent(
    title: string,
    event: {
      calendarId: string;
      startDate: Date;
      endDate: Date;
      allDay: boolean;
      description?: string;
    }
  ): Promise<string>;
  removeEvent(id: string): Promise<boolean>;
}

export interface FontFace {
  family: string;
  /** the module of the font's file */
  file: number;
  /** absent: the family's name says which cut it is */
  weight?: string;
  isItalic?: boolean;
}

/** `platform/fonts` → `fonts` */
export interface FontsService {
  /** of a font's file, for pages that the app shows */
  address(file: number): Promise<string>;
  /** before the first text is drawn */
  load(faces: ReadonlyArray<FontFace>): Promise<void>;
}

export interface SupportDeskConfig {
  readonly key: string;
  readonly appId: string;
  readonly clientId: string;
  readonly url: string;
  readonly logId: string;
  readonly token?: string;
}

/** What a new ticket tells beside the citizen's text. */
export interface TicketDetails {
  /** values by the desk's numbers of the fields */
  readonly customFields: Readonly<Record<string, string>>;
  readonly tags: ReadonlyArray<string>;
  readonly log: ReadonlyArray<string>;
}

/** `platform/supportDesk` → `supportDesk`: the outside support desk, which draws its own screens over the app */
export interface SupportDesk {
  /** false: this phone has no desk, its screens close at once and there are no tickets */
  isAvailable(): boolean;
  configure(config: SupportDeskConfig): void;
  /** without a token the citizen stays anonymous */
  identify(identity: { readonly token?: string }): void;
  /** `onClose`: once, also when dismissed; `onSent`: each time that a ticket with these details has reached the desk */
  openTicket(
    details: TicketDetails,
    handlers: { readonly onSent: () => void; readonly onClose: () => void }
  ): void;
  /** `onClose`: once, also when dismissed */
  showTickets(onClose: () => void): void;
  /** of the citizen who was identified; rejects when the desk can't tell */
  countTickets(): Promise<number>;
  dismiss(): void;
}
