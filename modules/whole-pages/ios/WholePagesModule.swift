import ExpoModulesCore
import WebKit

/**
 Another process draws web pages, so a picture of a view lacks them. While it is taken, each page is covered by a
 picture of its own, which also holds what lies far from the screen.
 */
public final class WholePagesModule: Module {
  private var covers: [UIView] = []

  public func definition() -> ModuleDefinition {
    Name("WholePages")

    AsyncFunction("cover") { (viewTag: Int, promise: Promise) in
      guard let view = self.appContext?.findView(withTag: viewTag, ofType: UIView.self) else {
        promise.reject("VIEW_NOT_FOUND", "The view isn't there any more")
        return
      }
      let pages = webViews(in: view)
      let group = DispatchGroup()
      for page in pages {
        group.enter()
        page.createPDF { result in
          if let document = try? result.get(), let cover = picture(of: document, size: page.bounds.size) {
            page.addSubview(cover)
            self.covers.append(cover)
          }
          group.leave()
        }
      }
      group.notify(queue: .main) {
        if self.covers.count == pages.count {
          promise.resolve()
        } else {
          promise.reject("PAGE_NOT_DRAWN", "A web page can't be drawn")
        }
      }
    }
    .runOnQueue(.main)

    AsyncFunction("uncover") {
      self.covers.forEach { $0.removeFromSuperview() }
      self.covers = []
    }
    .runOnQueue(.main)
  }
}

private func webViews(in view: UIView) -> [WKWebView] {
  if let page = view as? WKWebView {
    return [page]
  }
  return view.subviews.flatMap { webViews(in: $0) }
}

private func picture(of document: Data, size: CGSize) -> UIView? {
  guard let provider = CGDataProvider(data: document as CFData),
    let pages = CGPDFDocument(provider),
    // a page of several thousand lines is cut up
    pages.numberOfPages == 1,
    let page = pages.page(at: 1) else {
    return nil
  }
  let image = UIGraphicsImageRenderer(size: size).image { drawing in
    // documents count from below
    drawing.cgContext.translateBy(x: 0, y: size.height)
    drawing.cgContext.scaleBy(x: 1, y: -1)
    drawing.cgContext.drawPDFPage(page)
  }
  return UIImageView(image: image)
}
