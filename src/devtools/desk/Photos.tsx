/** What the app has put among the phone's photos. */
import { useEffect, useState } from "react";
import { withBase64Uri } from "@/design/imageSource";
import { useSection } from "@/devtools/phone/useSection";
import type { Photo } from "@/platform/photoLibrary";
import { Group, type PanelProps, Press } from "./parts";

const PhotoOf = ({ phone, photo: { uri, name, album } }: PanelProps & { photo: Photo }) => {
  const [picture, setPicture] = useState<string>();
  useEffect(() => {
    void phone.readPhoto(uri).then(setPicture);
  }, [phone, uri]);
  return (
    picture && (
      <a href={withBase64Uri(picture)} download={name} title={album && `Album ${album}`}>
        <img src={withBase64Uri(picture)} alt={name} height={120} />
      </a>
    )
  );
};

export const Photos = ({ phone }: PanelProps) => {
  const photos = useSection(phone.photos);
  const isClosed = useSection(phone.isGalleryClosed);
  return (
    <Group title="Photos" isFolded>
      {photos.slice(-4).map(photo => (
        <PhotoOf key={photo.uri} phone={phone} photo={photo} />
      ))}
      <Press isOn={isClosed} onPress={() => phone.isGalleryClosed.set(!isClosed)}>
        The phone refuses more photos
      </Press>
    </Group>
  );
};
