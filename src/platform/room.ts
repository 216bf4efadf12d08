/** Looks at the free space: real phones say in many ways that they are full, or not at all. */
import { device } from "@/platform/device";

const MB = 1024 ** 2;
/** with less, nothing that the phone calls stored can be relied on */
const LEAST_BYTES = MB;
/** with less, room may be what a document lacks */
const DOCUMENT_BYTES = 20 * MB;

const hasFree = (bytes: number) =>
  device.freeDiskStorage().then(
    free => free >= bytes,
    () => true
  );

const roomFailure = (cause?: unknown): Error =>
  Object.assign(new Error("The phone may have no room left", { cause }), { name: "NoRoom" });

/** by shape: what is thrown may have come through a state */
export const isRoomFailure = (error: unknown): boolean => Object(error).name === "NoRoom";

export const requireRoom = async () => {
  if (!(await hasFree(LEAST_BYTES))) {
    throw roomFailure();
  }
};

/** The failure of a document that couldn't be written: the given one, unless room may have been missing. */
export const writingFailure = async (error: unknown): Promise<unknown> =>
  (await hasFree(DOCUMENT_BYTES)) ? error : roomFailure(error);
