/** Whose payment methods the pages show. */
export const sampleHolder = {
  name: "Maria Rossi",
  email: "maria@posta.example",
  maskedEmail: "m***@p***.example",
  phone: "+39 333 000 0000",
  maskedPhone: "+39 *** *** *000"
} as const;
