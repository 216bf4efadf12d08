declare module "pdfjs-dist/wasm/*.wasm" {
  const file: string;
  export default file;
}
