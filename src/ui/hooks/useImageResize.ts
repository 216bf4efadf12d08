import { useEffect, useState } from "react";
import { Image } from "react-native";

type Size = readonly [width: number, height: number];

/** A remote picture's own size; until a new address has answered, that of the one before. */
export const useImageSize = (uri?: string): Size | undefined => {
  const [size, setSize] = useState<Size>();
  useEffect(() => {
    if (!uri) {
      return undefined;
    }
    // an answer for an earlier address says nothing of this one
    let isCurrent = true;
    Image.getSize(
      uri,
      (width, height) => {
        if (isCurrent) {
          setSize([width, height]);
        }
      },
      () => undefined
    );
    return () => {
      isCurrent = false;
    };
  }, [uri]);
  return size;
};

export const handleImageDimensionSuccess = (
  width: number,
  height: number,
  maxWidth: number,
  maxHeight: number
): Size | undefined => {
  if (width <= 0 || height <= 0) {
    return undefined;
  }
  const scale = Math.min(maxWidth / width, maxHeight / height);
  return [width * scale, height * scale];
};

/** The size at which a remote picture fills a box without being distorted. */
export const useImageResize = (
  maxWidth: number,
  maxHeight: number,
  uri?: string
): Size | undefined => {
  const size = useImageSize(uri);
  return size && handleImageDimensionSuccess(...size, maxWidth, maxHeight);
};
