/*
 * Draws a gallery of two components, first FeatureInfo and then Banner. The FeatureInfo samples
 * are written out by hand, while the banners are data: lists of props are crossed with sizes and
 * with the colours exported by the Banner module. A colour added to that export therefore appears
 * here with no edit. The press and close handlers just raise alerts and take nothing out of the
 * lists.
 */
import { Banner, type BannerProps, bannerBackgroundColours } from "@/design/Banner";
import { FeatureInfo } from "@/design/FeatureInfo";
import { VStack } from "@/design/Stack";
import { DesignSystemScreen } from "@/features/designSystem/components/DesignSystemScreen";
import { showSampleAlert as onLinkPress } from "@/features/designSystem/components/sampleAlert";
import { SampleSection } from "@/features/designSystem/components/sections";
import { DSComponentViewerBox } from "@/features/designSystem/components/viewerBoxes";
import { alert } from "@/platform/alert";

const onClose = () => alert.show("Alert", "Component dismissed");

/**
 * It has no closing full stop, because one placeholder adds the stop and the other goes on with a
 * comma.
 */
const sentence =
  "Lorem ipsum dolor sit amet, consectetur adipiscing elit, sed do eiusmod tempor incididunt ut labore et dolores";
const placeholder = `${sentence}.`;
const longPlaceholder = `${sentence}, ut enim ad minim veniam, quis nostrud exercitation est.`;

const renderFeatureInfo = () => (
  <>
    <DSComponentViewerBox name="FeatureInfo · with Icon">
      <VStack space={24}>
        <FeatureInfo
          iconName="info"
          body="Dopo questo passaggio non sarà più possibile annullare il pagamento"
        />
        <FeatureInfo iconName="gallery" body={placeholder} />
        <FeatureInfo
          iconName="security"
          actionLabel="Si applicano i Termini e condizioni d’uso e l’Informativa Privacy di Paytipper"
          actionOnPress={onLinkPress}
        />
      </VStack>
    </DSComponentViewerBox>
    <DSComponentViewerBox name="FeatureInfo · with Pictogram">
      <VStack space={24}>
        <FeatureInfo pictogramName="followMessage" body={longPlaceholder} />
        <FeatureInfo pictogramName="manual" body={placeholder} />
        <FeatureInfo
          pictogramName="followMessage"
          body={longPlaceholder}
          actionLabel="Scopri di più"
          actionOnPress={onLinkPress}
        />
      </VStack>
    </DSComponentViewerBox>
  </>
);

/**
 * Props a sample may set. Size and colour belong to the group and the pictogram is fixed by
 * Banners, so the type keeps them out of the lists.
 */
type Sample = Omit<BannerProps, "size" | "color" | "pictogramName">;

const title = "Banner title";
const content =
  "Fai una donazione alle organizzazioni umanitarie che assistono le vittime civile della crisi in Ucraina";
const donate = { action: "Dona anche tu", onPress: onLinkPress };
const closable = { labelClose: "Nascondi questo banner", onClose };

/**
 * With the two closable samples and the three small ones, these five make ten banners for one
 * background colour.
 */
const big: ReadonlyArray<Sample> = [
  { title, action: "Action text", onPress: onLinkPress },
  { content },
  { content, ...donate },
  { title, content },
  { title, content, ...donate }
];
const bigClosable: ReadonlyArray<Sample> = [
  { title, content, ...closable },
  { content, ...donate, ...closable }
];
const small: ReadonlyArray<Sample> = [
  { title, content, ...donate },
  { content, ...donate },
  { content }
];

/**
 * The rest pattern gathers size and color into look, which goes to all banners of the group. The
 * key joins the sample's values, so { title, content } and { content } differ, while two equal
 * samples in one list would clash. A handler enters the key as its source text.
 */
const Banners = ({
  name,
  samples,
  ...look
}: Pick<BannerProps, "size" | "color"> & { name: string; samples: ReadonlyArray<Sample> }) => (
  <DSComponentViewerBox name={name}>
    <VStack space={16}>
      {samples.map(sample => (
        <Banner key={Object.values(sample).join()} {...look} {...sample} pictogramName="charity" />
      ))}
    </VStack>
  </DSComponentViewerBox>
);

/**
 * Returns an array, so the outer stacks need the colour as their key.
 */
const renderBanner = () =>
  bannerBackgroundColours.map(color => (
    <VStack key={color} space={24}>
      <Banners
        name={`Banner · Big size, ${color} variant`}
        size="big"
        color={color}
        samples={big}
      />
      <Banners
        name={`Banner · Big size, ${color} variant, close action`}
        size="big"
        color={color}
        samples={bigClosable}
      />
      <Banners
        name={`Banner · Small size, ${color} variant`}
        size="small"
        color={color}
        samples={small}
      />
    </VStack>
  ));

export const DSAdvice = () => (
  <DesignSystemScreen>
    <VStack space={40}>
      <SampleSection title="FeatureInfo" space={24}>
        {renderFeatureInfo()}
      </SampleSection>
      <SampleSection title="Banner" space={40}>
        {renderBanner()}
      </SampleSection>
    </VStack>
  </DesignSystemScreen>
);
