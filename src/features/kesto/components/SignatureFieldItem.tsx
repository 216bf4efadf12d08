import { Divider } from "@/design/Divider";
import { ListItemCheckbox } from "@/design/listItems/ListItemCheckbox";
import { VSpacer } from "@/design/Spacers";
import { LabelLink } from "@/design/Text";
import { I18n } from "@/i18n/engine";

interface SignatureFieldItemProps {
  title: string;
  disabled: boolean;
  value?: boolean;
  onChange: (value: boolean) => void;
  onPressDetail: () => void;
}

/** A place for a signature, to be ticked, and to be seen on its document. */
export const SignatureFieldItem = ({
  title,
  disabled,
  value = false,
  onChange,
  onPressDetail
}: SignatureFieldItemProps) => {
  const showOnDocument = I18n.t("features.kesto.signatureFields.showOnDocument");
  return (
    <>
      <ListItemCheckbox
        value={title}
        accessibilityLabel={title}
        disabled={disabled}
        selected={value}
        onValueChange={() => onChange(!value)}
      />
      <LabelLink
        accessibilityRole="link"
        accessibilityLabel={`${showOnDocument}: ${title}`}
        accessibilityHint={I18n.t("features.kesto.signatureFields.accessibility.fieldDetailHint")}
        onPress={onPressDetail}
      >
        {showOnDocument}
      </LabelLink>
      <VSpacer size={16} />
      <Divider />
    </>
  );
};
