import { type ComponentProps, useState } from "react";
import { ButtonLink } from "@/design/Button";
import { CodeInput, OTPInput } from "@/design/CodeInput";
import { SearchInput } from "@/design/SearchInput";
import { TextInput, TextInputPassword, TextInputValidation } from "@/design/TextInput";
import { Each, Samples } from "@/devtools/components/Samples";

type Sample<Props> = Omit<Props, "value" | "onChangeText"> & { value?: string };

const Text = ({ value = "", ...field }: Sample<ComponentProps<typeof TextInput>>) => {
  const [text, setText] = useState(value);
  return <TextInput {...field} value={text} onChangeText={setText} />;
};

const isIban = (value: string) => value.length === 27;

const Checked = ({ value = "", ...field }: { value?: string; isTried?: boolean }) => {
  const [text, setText] = useState(value);
  return (
    <TextInputValidation
      {...field}
      placeholder="IBAN"
      errorMessage="Un IBAN ha 27 caratteri"
      onValidate={isIban}
      counterLimit={27}
      value={text}
      onChangeText={setText}
    />
  );
};

const Password = () => {
  const [text, setText] = useState("segreto");
  return <TextInputPassword placeholder="Password" value={text} onChangeText={setText} />;
};

const search = {
  placeholder: "Cerca un servizio",
  accessibilityLabel: "Cerca un servizio",
  cancelButtonLabel: "Annulla",
  clearAccessibilityLabel: "Cancella"
};

const Search = ({ value = "" }: { value?: string }) => {
  const [text, setText] = useState(value);
  return <SearchInput {...search} value={text} onChangeText={setText} />;
};

/** The right code is six zeros: anything else shakes and empties the dots. */
const isRight = (code: string) => code === "000000";

const Code = ({ variant }: Pick<ComponentProps<typeof CodeInput>, "variant">) => {
  const [code, setCode] = useState("123");
  const type = (digit: string) => () => setCode(typed => (typed + digit).slice(0, 6));
  const color = variant === "light" ? "contrast" : "primary";
  return (
    <>
      <CodeInput
        length={6}
        variant={variant}
        value={code}
        onValueChange={setCode}
        onValidate={isRight}
      />
      <ButtonLink color={color} label="Aggiungi una cifra" onPress={type("0")} />
    </>
  );
};

const Otp = ({ value = "", ...field }: { value?: string; secret?: boolean }) => {
  const [code, setCode] = useState(value);
  return (
    <OTPInput
      {...field}
      length={6}
      accessibilityLabel="Codice ricevuto"
      errorMessage="Il codice non è giusto"
      value={code}
      onValueChange={setCode}
      onValidate={isRight}
    />
  );
};

export const Inputs = () => (
  <>
    <Samples title="TextInput">
      <Each
        of={Text}
        samples={[
          { placeholder: "Nome" },
          { placeholder: "Nome", value: "Luca" },
          { placeholder: "Indirizzo e-mail", icon: "email", value: "luca.bianchi@example.com" },
          { placeholder: "Codice avviso", counterLimit: 18, value: "3020" },
          { placeholder: "Codice fiscale", disabled: true, value: "BNCLCU85C12H501T" }
        ]}
      />
    </Samples>
    <Samples title="TextInputPassword">
      <Password />
    </Samples>
    <Samples title="TextInputValidation">
      <Each
        of={Checked}
        samples={[
          {},
          { value: "IT60X0542811101000000123456" },
          { value: "IT60X05428", isTried: true }
        ]}
      />
    </Samples>
    <Samples title="SearchInput">
      <Search />
      <Search value="Anagrafe" />
      <SearchInput {...search} pressable={{ onPress: () => undefined }} />
    </Samples>
    <Samples title="CodeInput">
      <Code variant="dark" />
    </Samples>
    <Samples isOnAccent>
      <Code variant="light" />
    </Samples>
    <Samples title="OTPInput">
      <Otp value="4821" />
      <Otp secret value="4821" />
    </Samples>
  </>
);
