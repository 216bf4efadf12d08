/** Pictures that the app has taken of itself, until someone has got them. */
import { files } from "@/platform/files";
import { random } from "@/platform/random";

export const picturesDirectory = `${files.cachesDirectory}/pictures`;

/** Gives the path. Each has a folder of its own, so that it can take any name there. */
export const writePicture = async (base64: string): Promise<string> => {
  const path = `${picturesDirectory}/${random.uuid()}/picture.png`;
  await files.writeBase64(path, base64);
  return path;
};
