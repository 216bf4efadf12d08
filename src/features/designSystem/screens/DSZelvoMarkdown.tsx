import { DesignSystemScreen } from "@/features/designSystem/components/DesignSystemScreen";
import { ZelvoMarkdown } from "@/ui/markdown/ZelvoMarkdown";

const sampleText = `
# Sample document

## Introduction

Lorem ipsum dolor sit amet, *consectetur adipiscing* elit. Integer vitae nisl et arcu pretium. Praesent ac urna vel mi dictum luctus non erat. 

### Context

Fusce ultricies magna at **porta commodo** lectus justo varius, [donec id turpis quis risus gravida mollis](https://it.wikipedia.org/wiki/Lorem_ipsum).

## Three main points

1. **Content**
    - Aenean facilisis pellentesque
    - Blandit elit hendrerit semper
2. **Structure**
    - Suspendisse sollicitudin sapien
    - Dignissim congue vitae nisl
3. **Technologies**
    - *Languages*: HTML, CSS, JavaScript
    - *Libraries*: React, Redux, Preact

### Further notes

Nulla facilisis tempus iaculis tincidunt. Urna id volutpat **lacus laoreet** non curabitur. Gravida pellentesque ac tortor dignissim.

### Summary

- Vivamus condimentum bibendum tristique.
- Egestas pellentesque viverra accumsan nisl.
- Tellus molestie vestibulum non blandit massa.

### Next steps

1. *Writing*
    - Outline
    - Drafts
    - Review
2. *Publishing*
    - Layout
    - Illustrations
    - Release

## Conclusion

---

Amet consectetur adipiscing elit duis tristique sollicitudin. Nibh sit amet commodo vestibulum. 
Facilisi nullam vehicula ipsum a malesuada cursus vitae congue mauris.
`;

export const DSZelvoMarkdown = () => (
  <DesignSystemScreen>
    <ZelvoMarkdown content={sampleText} />
  </DesignSystemScreen>
);
