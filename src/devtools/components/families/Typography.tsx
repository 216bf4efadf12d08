import { useZelvoTheme } from "@/design/contexts";
import {
  Body,
  BodyMonospace,
  ButtonText,
  Caption,
  Chip,
  H1,
  H2,
  H3,
  H4,
  H5,
  H6,
  Hero,
  Label,
  LabelHeader,
  LabelLink,
  LabelSmall,
  LabelSmallAlt,
  MdH1,
  MdH2,
  MdH3,
  MdH4,
  MdH5,
  MdH6
} from "@/design/Text";
import { Samples } from "@/devtools/components/Samples";

const families = {
  Headings: { Hero, H1, H2, H3, H4, H5, H6 },
  Text: { Body, BodyMonospace, Caption, Chip, ButtonText, LabelHeader, LabelSmallAlt },
  "Formatted messages": { MdH1, MdH2, MdH3, MdH4, MdH5, MdH6 }
};
const labelSizes = ["regular", "small", "mini"] as const;
const weights = ["Light", "Regular", "Medium", "Semibold", "Bold"] as const;

export const Typography = () => {
  const theme = useZelvoTheme();
  const color = theme["textBody-default"];
  return (
    <>
      {Object.entries(families).map(([title, styles]) => (
        <Samples key={title} title={title}>
          {Object.entries(styles).map(([name, Style]) => (
            <Style key={name} color={color}>
              {name}
            </Style>
          ))}
        </Samples>
      ))}
      <Samples title="Label" isRow>
        {labelSizes.map(size => (
          <Label key={size} fontSize={size} color={color}>
            {size}
          </Label>
        ))}
      </Samples>
      <Samples title="LabelLink" isRow>
        {labelSizes.map(size => (
          <LabelLink key={size} fontSize={size} color={theme["interactiveElem-default"]}>
            {size}
          </LabelLink>
        ))}
      </Samples>
      <Samples title="LabelSmall" isRow>
        <LabelSmall color={color}>regular</LabelSmall>
        <LabelSmall fontSize="small" color={color}>
          small
        </LabelSmall>
      </Samples>
      <Samples title="Weights" isRow>
        {weights.map(weight => (
          <Body key={weight} weight={weight} color={color}>
            {weight}
          </Body>
        ))}
      </Samples>
      <Samples>
        <Body color={color}>
          Paga entro la data indicata. Se hai già pagato in un altro modo, l’avviso si aggiorna da
          solo entro qualche giorno.
        </Body>
      </Samples>
    </>
  );
};
