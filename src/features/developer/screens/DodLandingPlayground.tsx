import { useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { ButtonOutline, ButtonSolid } from "@/design/Button";
import { ContentWrapper, HStack, VStack } from "@/design/Stack";
import { TextInput } from "@/design/TextInput";
import { WebviewComponent } from "@/features/bonus/components/merchants/WebviewComponent";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";

const FIRST_PAGE = "https://www.ricerca.example/";

const plain = { autoCapitalize: "none", autoCorrect: false } as const;

/** Opens any page as the youth card opens those of its shops. */
export const DodLandingPlayground = () => {
  const [address, setAddress] = useState("https://");
  const [referer, setReferer] = useState("");
  const [page, setPage] = useState({ uri: FIRST_PAGE, referer: "", loads: 0 });
  useHeaderSecondLevel({ title: "DOD Landing Playground" });
  // the page hears of a referer that is complete, not of each letter
  const load = (uri: string) => setPage({ uri, referer, loads: page.loads + 1 });
  return (
    <ScrollView contentContainerStyle={styles.page} keyboardShouldPersistTaps="handled">
      <ContentWrapper>
        <VStack space={16}>
          <TextInput
            value={address}
            onChangeText={setAddress}
            placeholder="Link alla landing"
            accessibilityLabel="URL address"
            textInputProps={{ ...plain, inputMode: "url" }}
          />
          <TextInput
            value={referer}
            onChangeText={setReferer}
            placeholder="Referer"
            accessibilityLabel="Referer field"
            textInputProps={plain}
          />
          <HStack space={16} style={styles.buttons}>
            <ButtonOutline
              icon="reload"
              label="Reload"
              accessibilityLabel="Reload"
              onPress={() => load(page.uri)}
            />
            <ButtonSolid label="Invia" accessibilityLabel="Invia" onPress={() => load(address)} />
          </HStack>
        </VStack>
      </ContentWrapper>
      {page.uri !== "" && (
        <View style={styles.web}>
          <WebviewComponent
            key={page.loads}
            source={{
              uri: page.uri,
              headers: { referer: page.referer, "X-Tallix-DOD-Referer": page.referer }
            }}
          />
        </View>
      )}
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  page: { flexGrow: 1, paddingTop: 16, rowGap: 16 },
  buttons: { flexWrap: "wrap", rowGap: 8 },
  web: { flex: 1, minHeight: 320 }
});
