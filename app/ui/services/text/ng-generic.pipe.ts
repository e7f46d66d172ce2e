import { ChangeDetectorRef, type EmbeddedViewRef, NgModule, Pipe, type PipeTransform, inject } from '@angular/core';

/** Calls a function on the component of the template, anew only when the value or an argument has changed. */
@Pipe({ name: 'ngGenericPipe' })
export class NgGenericPipe implements PipeTransform {
  private readonly view = inject(ChangeDetectorRef) as EmbeddedViewRef<unknown>;

  transform<Value, Rest extends unknown[], Result>(value: Value, call: (value: Value, ...rest: Rest) => Result, ...rest: Rest): Result {
    return call.call(this.view.context, value, ...rest);
  }
}

@NgModule({ imports: [NgGenericPipe], exports: [NgGenericPipe] })
export class NgGenericPipeModule {}
